namespace Kroxy.Framework;

/// <summary>The colours that mean something: can or cannot pay, whose flag, which kind of achievement.</summary>
public sealed class ConfigColors : Asset
{
    /// <summary>The colour of one kind of achievement.</summary>
    public sealed class cAchievementColors
    {
        public AchievementSO.eType _Type;
        public Color _Color = Color.White;
    }

    /// <summary>A price that the player can pay, and one that is too high.</summary>
    public Color _ActiveButton, _DisabledButton;

    public Color[] _ShellColors = [];
    public Color _TutorialBoneHighlightColor;
    public cAchievementColors[] _AchievementsColors = [];

    /// <summary>One for each player of a shared dig, by their place in the room.</summary>
    public Color[] _Flags = [];

    public Color FindAchievementTypeColor(AchievementSO.eType type) =>
        Array.Find(_AchievementsColors, entry => entry._Type == type)?._Color ?? Color.White;
}
