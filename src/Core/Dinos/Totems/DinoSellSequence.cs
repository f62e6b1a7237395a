namespace Kroxy.Dinos;

/// <summary>What carries a released dinosaur away. It plays by itself, and its clip calls the two key moments.</summary>
public sealed class DinoSellSequence : Component
{
    /// <summary>The point of the animation that carries the dinosaur.</summary>
    public Transform _DinoGrabber = null!;

    /// <summary>Is told the passenger's height, to fit the harness.</summary>
    public CallList<float> _OnRun = new();

    SceneObject? m_Dino;
    Action? m_onDone;

    public void Run(SceneObject dino, Action? onDone)
    {
        (m_Dino, m_onDone) = (dino, onDone);
        if (dino.GetInChildren<DinoFigure>() is { } figure)
            _OnRun.Invoke(figure.Bounds.Height * MathF.Abs(figure.Transform.WorldScale.Y));
    }

    public void GrabDino()
    {
        m_Dino?.SetParent(_DinoGrabber.Object, keepWorldPlace: true);
        m_Dino?.Get<KroxyParkCageDino>()?.TakeOff();
    }

    public void Finish()
    {
        if (!IsAlive) return;
        m_onDone?.Invoke();
        Destroy(Object);
    }
}
