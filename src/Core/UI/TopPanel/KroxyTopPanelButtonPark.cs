namespace Kroxy.UI;

/// <summary>A button that shows only while the park is the active scene.</summary>
public abstract class KroxyTopPanelButtonPark : KroxyTopPanelButton
{
    protected bool m_bParkIsLoaded;

    /// <summary>Whether it has anything to offer at present.</summary>
    public virtual bool IsActive { get; protected set; }

    protected virtual bool Visible
    {
        get => Object.IsActiveSelf;
        set => SetVisible(value);
    }

    /// <summary>Whether a press takes the player to another cell, which no lesson allows that holds the view.</summary>
    protected virtual bool LeadsAway => true;

    protected override bool IsAtRest => base.IsAtRest || LeadsAway
        && KroxyParkManager.IsSingletonCreated && !KroxyParkManager.singleton._ParkCamera.MovementActive;

    protected override void OnCreated()
    {
        base.OnCreated();
        Scenes.SceneUnloaded += EvSceneUnloded;
        Scenes.ActiveChanged += EvSceneActiveChanged;
    }

    protected override void OnDestroyed()
    {
        Scenes.SceneUnloaded -= EvSceneUnloded;
        Scenes.ActiveChanged -= EvSceneActiveChanged;
    }

    protected virtual void EvParkUnloaded() => Visible = m_bParkIsLoaded = false;

    protected virtual void EvSceneActiveChanged(Scene previous, Scene next) =>
        Visible = IsActive && next.Name == KroxyParkManager.SceneName;

    void EvSceneUnloded(Scene scene)
    {
        if (scene.Name == KroxyParkManager.SceneName) EvParkUnloaded();
    }
}
