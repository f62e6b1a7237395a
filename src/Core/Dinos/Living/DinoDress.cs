namespace Kroxy.Dinos;

/// <summary>The colours and clothes of a dinosaur in its cage.</summary>
sealed class DinoDress(KroxyParkCageDino dino)
{
    /// <summary>In a friend's park, what the player has not discovered yet stays a secret.</summary>
    bool IsSecret =>
        KroxySpectatorManager.SpectatorMode && !KroxySpectatorManager.isDiscoveredID(dino.DinoData.getFullID(dino.Level));

    public void Colour()
    {
        dino.Figure.IsSpecial = dino.IsSpecial;
        dino.Figure.IsSilhouette = IsSecret;
        if (dino.IsSpecial) dino._Posture.Surround(dino._EpicDinoParticlesTemplate);
    }

    public void PutOn(bool boosted)
    {
        dino.Figure._Decorations.Dress(SaveGame.DressRoomFile, dino.GUID, dino._Gameplay);
        if (boosted) dino.Figure._Decorations.InitBoostDecotation(dino.DinoData._BoostEyeDecoration);
    }
}
