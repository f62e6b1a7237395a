namespace Kroxy.Catalogue;

/// <summary>A raw material from the stones of the dig sites; its value is how much of it the player holds.</summary>
public sealed class FactoryReasource : IntVariable
{
    public enum EType { ORE, ROCK, COAL }

    public string _LIDName = "";
    public EType _Type;
    public Sprite _Miniature = null!;
}
