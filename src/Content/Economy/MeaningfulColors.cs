/*
 * Makes the colour settings in code instead of reading them from the economy's tables. Make builds
 * a new ConfigColors at each call, and Shared.Colors keeps the one for common use; Row and For
 * turn hexadecimal codes into its arrays.
 */
using static Kroxy.Catalogue.AchievementSO.eType;

namespace Kroxy.Content;

/// <summary>The colours of prices, egg shells, players' flags and achievements.</summary>
static class MeaningfulColors
{
    public static ConfigColors Make() => new()
    {
        _ActiveButton = Color.White,
        _DisabledButton = Color.Rgb(0xff8a80),
        _TutorialBoneHighlightColor = Palette.Gold,
        _ShellColors = Row(0xfff4dc, 0xd9f2c4, 0xcfe8ff, 0xffd9e2, 0xffe9a8, 0xe4d7ff, 0xc8f3ea, 0xffd7b8),

        // The first places differ most, since few rooms are full.
        _Flags = Row(0xf0644e, 0x4f7fe0, 0x2fb475, 0xf9b43a, 0x9a62d6, 0x35c4d6, 0xf286bd, 0x9b6a43, 0xb5d640, 0x3a4466),
        _AchievementsColors =
        [
            For(FirstCombine, 0xf286bd), For(SpiecesNumber, 0x2fb475), For(Income, 0xf9b43a), For(TrashNumber, 0x9b6a43),
            For(DinoLevel, 0x4f7fe0), For(GamesNumber, 0x35c4d6), For(AchievementSO.eType.Arena, 0xf0644e),
            For(ArenaLeague, 0x9a62d6), For(GoldsStatuesNo, 0xffd75c), For(CommingSoon, 0xa9aec4),
        ],
    };

    static Color[] Row(params int[] colors) => Array.ConvertAll(colors, Color.Rgb);

    /// <summary>
    /// Ties a colour to its type by value, so the order of the achievement entries carries no
    /// meaning, unlike that of a plain Row.
    /// </summary>
    static ConfigColors.cAchievementColors For(AchievementSO.eType type, int color) =>
        new() { _Type = type, _Color = Color.Rgb(color) };
}
