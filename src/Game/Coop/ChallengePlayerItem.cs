namespace Kroxy.Coop;

/// <summary>One member of the team, with a share of the work.</summary>
public sealed class ChallengePlayerItem : Component
{
    public Text _AliasText = null!, _ProgressBarValue = null!;
    public Image _ProgressBar = null!, _ProgressBarLocalPlayer = null!;

    /// <summary>Shown on the player's own row.</summary>
    public SceneObject _LocalPlayerRoot = null!;

    public bool IsLocalPlayer { get; private set; }

    public void Inject(bool isLocalPlayer, string alias, int stones, int goal)
    {
        IsLocalPlayer = isLocalPlayer;
        _AliasText.Value = alias;
        _ProgressBarValue.Value = $"{stones}";
        _ProgressBar.Fill = _ProgressBarLocalPlayer.Fill = Maths.InverseLerp(0, goal, stones);
        _ProgressBar.Object.SetActive(!isLocalPlayer);
        _ProgressBarLocalPlayer.Object.SetActive(isLocalPlayer);
        _LocalPlayerRoot.SetActive(isLocalPlayer);
    }
}
