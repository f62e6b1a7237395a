namespace Kroxy.Expeditions;

/// <summary>The expeditions that the player sends out.</summary>
public sealed class ExpeditionManager : Component
{
    public static QelEvent<ExpeditionManager, SaveFile.ExpeditionData> EventExpeditionStateChanged, EventNewExpeditionUnlocked;

    public static bool IsAnyReadyToCollect =>
        SaveGame.File._ExpeditionsData.Exists(trip => trip._IsActive && UtilTime.HasCome(trip._ExpeditionSuccessDate));
}
