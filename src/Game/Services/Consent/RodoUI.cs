namespace Kroxy.Services;

/// <summary>The consent screen of the first start, and whether the player has agreed.</summary>
public sealed class RodoUI : Component
{
    /// <summary>Raising this asks every player again.</summary>
    public const int AgreementVersion = 3;

    const string AgreementKey = "Agreement_Signed";

    public static Action<bool>? EventPrivacySigned;
    public static Action<int>? EventAgeChanged;

    /// <summary>The player has agreed to the current text and given an age. The game never takes that back.</summary>
    public static bool AgreementSigned
    {
        get => Preferences.GetInt(AgreementKey) >= AgreementVersion && Preferences.GetInt(ParentalControl.AgeKey) > 0;
        set
        {
            if (value) Preferences.SetInt(AgreementKey, AgreementVersion);
        }
    }
}
