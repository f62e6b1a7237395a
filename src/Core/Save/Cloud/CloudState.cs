namespace Kroxy.Save;

/// <summary>Where the game stands with the cloud save. Only <see cref="SaveUtils"/> moves it.</summary>
public enum CloudState
{
    /// <summary>Not looked at since the last start, resume or sign-in: it may hold a park that an upload would destroy.</summary>
    Unseen,

    /// <summary>The player has just begun to sign in, and is asked even about a save turned down before.</summary>
    SigningIn,

    /// <summary>The cloud holds nothing that is worth more than this park. Only now are saves uploaded.</summary>
    InStep,

    /// <summary>A cloud save waits for a decision, or the game is restarting to have it compared.</summary>
    Conflict,

    /// <summary>The cloud save has been chosen; the loader applies it.</summary>
    Reloading,

    /// <summary>A child's park has no cloud save. Its backups still go to the household's services.</summary>
    Off,
}
