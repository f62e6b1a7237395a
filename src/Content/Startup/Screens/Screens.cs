namespace Kroxy.Content;

/// <summary>What the screens are called.</summary>
public static class Screens
{
    public static Words TitleOf(Place place) => $"ID_SCREEN_{place.ToString().ToUpperInvariant()}";
}
