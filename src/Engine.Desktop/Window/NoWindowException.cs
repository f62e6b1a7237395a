namespace Kroxy.Engine.Desktop;

/// <summary>Says that this machine cannot show the game. The message is for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);
