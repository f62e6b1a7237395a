namespace Kroxy.Support;

/// <summary>
/// The support console: the forms with which those who look after the services help a player. The game itself only asks for
/// the files that they have left: see <see cref="SupportDelivery"/>.
/// </summary>
public sealed class Console : Component
{
    public const string SceneName = "Console";

    /// <inheritdoc cref="SupportDelivery.Fetch"/>
    public static void GetSave() => SupportDelivery.Fetch();

    /// <summary>Forgets everything that this profile has stored, its own park too.</summary>
    public static void Clear()
    {
        SaveGame.DeleteSave();
        OnRestart();
    }

    public static void OnRestart() => Scenes.Replace(SceneName);

    /// <summary>Starts the game as a player does.</summary>
    public static void NormalStart() => Scenes.Replace(RodoUI.SceneName);

    protected override void OnCreated()
    {
        SceneManagementExtension.LoadCommonScenes();
        ParcelPage.Forget();
    }
}
