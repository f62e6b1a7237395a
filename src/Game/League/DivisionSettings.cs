namespace Kroxy.League;

/// <summary>Where a dialog shows one division.</summary>
public sealed class DivisionSettings
{
    const int Endless = 100_000;

    /// <summary>Hidden while there is no division to show.</summary>
    public SceneObject _Root = null!;

    public Text _Name = null!, _Range = null!, _Reward = null!;

    /// <summary>The sheet behind the words takes the division's colour.</summary>
    public Image _Bkg = null!;

    /// <summary>Instead of the division's colour.</summary>
    public Color? _OwnColor;

    public Image _Plate = null!;

    /// <summary>Shows the division that holds this rating.</summary>
    public void Show(MultiplayerLeagueSettingsContainer leagues, int? rating)
    {
        var division = rating is { } known ? leagues.GetDivision(known) : null;
        _Root.SetActive(division is not null);
        if (division is null) return;
        var (lowest, highest) = division._ScoreRange;
        _Name.Value = leagues.GetFullName(lowest);
        _Range.Value = highest > Endless ? $"{lowest}+" : $"{lowest} - {highest}";
        _Reward.Value = $"{leagues.GetSettings(lowest)._BaseReward + division._Reward}";
        (_Bkg.Color, _Plate.Sprite) = (_OwnColor ?? division._DivisionColor, division._Plate);
    }
}
