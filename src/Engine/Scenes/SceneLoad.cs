namespace Kroxy.Engine;

/// <summary>A scene on its way: built, then waiting for its pictures, then, unless it is held, brought to life.</summary>
public sealed class SceneLoad : Operation
{
    /// <summary>Where <see cref="Progress"/> stops while the load is held.</summary>
    public const float ReadyProgress = 0.9f;

    readonly string m_strName;
    Scene? m_pScene;
    PictureOrder? m_pPictures;

    internal SceneLoad(string name, bool held) => (m_strName, IsHeld) = (name, held);

    /// <summary>While true, the scene's objects are not created.</summary>
    public bool IsHeld { get; set; }

    public float Progress => IsDone ? 1 : ReadyProgress * (IsPainted ? 1 : m_pPictures?.Progress ?? 0);

    bool IsPainted => m_pScene?.FirstInView is not null || m_pPictures is { IsReady: true };

    internal void Advance()
    {
        m_pScene ??= Scenes.Build(m_strName);
        if (m_pScene is not null)
        {
            m_pPictures ??= Pictures.Order(m_pScene.FirstInView ?? m_pScene.Roots);
            if (!IsPainted || IsHeld) return;
            Scenes.Open(m_pScene);
        }
        Complete();
    }
}
