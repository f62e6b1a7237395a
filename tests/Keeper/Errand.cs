namespace Kroxy.Tests.Keeper;

/// <summary>An outing that needs no class of its own.</summary>
sealed record Errand(string Name, float Pull, Func<bool> Open, Func<bool> Do) : IOuting
{
    public bool IsOpen => Open();
    public bool Go() => Do();
}
