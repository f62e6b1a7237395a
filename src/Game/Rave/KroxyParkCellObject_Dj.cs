/*
 * Decides from the calendar whether the DJ is present and which week's song is due, and plays that
 * song for the party. LookAtCalendar must run before Init(party), which shows the matching state
 * and needs the party's settings already chosen. A click is only announced; the party cell passes
 * it on.
 */
namespace Kroxy.Rave;

/// <summary>The DJ, who comes on Fridays and Saturdays. He is looked for whenever somebody comes near, and at midnight.</summary>
public sealed class KroxyParkCellObject_Dj : KroxyParkCellObject
{
    const string RS_IS_ACTIVE = "DjActive";

    static readonly DateTime FirstFriday = new(2018, 10, 12);

    public QelEvent<KroxyParkCellObject_Dj> EventButtonPressed;

    public BoolVariable _Visible = null!;
    public SceneObject _StateActive = null!, _StateNotActive = null!;
    public Puppet _DjRenderer = null!;
    public Image _IconsRenderer = null!;
    public Sprite _IconPlay = null!, _IconStop = null!;
    public AudioSource _AudioSource = null!;

    public bool IsActive => _Visible.Value;

    /// <summary>Until the next Friday begins; on a Friday, that is a week off.</summary>
    public static TimeSpan TimeToArrival(DateTime now) => now.Date.AddDays((DayOfWeek.Friday - now.DayOfWeek + 6) % 7 + 1) - now;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        LookAtCalendar();
    }

    public void LookAtCalendar()
    {
        var now = TimeManager.WallClock;
        // All three must hold: the remote switch, a confirmed time, and a Friday or Saturday.
        _Visible.Value = RemoteSettings.GetBool(RS_IS_ACTIVE) && TimeManager.IsTimeUpdated
            && now.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday;
        // Whole weeks since FirstFriday: day 13 gives 1, day 14 gives 2, and earlier clocks give
        // 0. The party cell then wraps the number to its list of settings.
        SaveGame.File._RaveSettingsIndex = Math.Max(0, (now - FirstFriday).Days / 7);   // each weekend has its song
    }

    public void Init(KroxyParkCell_RaveParty party)
    {
        _StateActive.SetActive(IsActive);
        _StateNotActive.SetActive(!IsActive);
        _DjRenderer.Figure = party.SelectedRavePartySettings._DjSprite.Name;
    }

    public void OnClicked()
    {
        QelAnalytics.Custom("Dj.Pressed");
        EventButtonPressed.FastInvoke(this);
    }

    public void PlayMusic(AudioClip song)
    {
        (_AudioSource.Volume, _AudioSource.Clip, _IconsRenderer.Sprite) = (1, song, _IconStop);
        _AudioSource.Play();
    }

    public void StopMusic()
    {
        _AudioSource.Stop();
        _IconsRenderer.Sprite = _IconPlay;
        _DjRenderer.Play(_DjRenderer.DefaultClip!);
    }
}
