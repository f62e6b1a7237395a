namespace Kroxy.Engine.Desktop;

/// <summary>This machine cannot show the game. The message is for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);
