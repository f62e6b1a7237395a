namespace Kroxy.Startup;

/// <summary>A word of advice on the loading screen. At every other start, whose park is in no cloud hears of that.</summary>
public sealed class RandomHint : Component
{
    const string AccountHintKey = "HintNoCloud";

    public Text _Text = null!;
    [LocalizationID] public string[] _HintPool = [];
    [LocalizationID] public string _HintNoCloud = "", _HintLogin = "";

    protected override void OnStarted() => _Text.Value = LocalizationManager.singleton[AccountHint() ?? _HintPool.RandomItem()];

    string? AccountHint()
    {
        if (!SaveGame.IsSaveExists || !SaveGame.File.HasBegun()) return null;
        if (!ParentalControl.IsUnderage && HerokuSessionManager.CloudEnabled) return null;
        bool isDue = Preferences.GetInt(AccountHintKey) == 0;
        Preferences.SetInt(AccountHintKey, isDue ? 1 : 0);
        return !isDue ? null : ParentalControl.IsUnderage ? _HintNoCloud : _HintLogin;
    }
}
