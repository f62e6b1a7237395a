namespace Kroxy.LiveEvents;

/// <summary>Takes a season's decorations down: at the start, at new remote settings, and when the intro is over.</summary>
public class Halloween : Component
{
    public KroxyTutorialSO _TutorialIntro = null!;
    public SceneObject[] _Items = [];

    public virtual void Refresh()
    {
        foreach (var item in _Items) item.SetActive(false);
    }

    protected override void OnCreated() => RemoteSettingsLoader.EventUpdated.Listen(this, _ => Refresh());

    protected override void OnStarted()
    {
        Refresh();
        if (!_TutorialIntro.IsCompleted) _TutorialIntro.EventCompleted.Listen(this, _ => Refresh());
    }
}

/// <summary>The same, but each time the decorations may have a chance to stay.</summary>
public sealed class Winter : Halloween
{
    public bool _UseRandom;
    public float _Random = 1;

    public override void Refresh()
    {
        if (!_UseRandom || !Dice.Chance(_Random)) base.Refresh();
    }
}
