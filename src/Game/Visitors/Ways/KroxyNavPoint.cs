namespace Kroxy.Visitors;

/// <summary>A point at which visitors do more than walk on.</summary>
public interface IHumanStop
{
    /// <summary>A visitor has arrived, and does what this kind of point is for.</summary>
    void ProcessHuman(KroxyHuman human);
}

/// <summary>A fork whose second way is open only at times.</summary>
public sealed class KroxyNavPoint_Switch : KroxyNavPoint, IHumanStop
{
    public bool _NoChildrenAllowed = true;
    public KroxyNavPoint[] _SecondaryNextPoints = [];

    public bool SecondaryNavPointsActive { get; set; }

    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>Where visitors come in, and the only place where they leave.</summary>
public sealed class KroxyNavPoint_EnterPark : KroxyNavPoint, IHumanStop
{
    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>The point where whoever has stayed long enough turns off toward the way out.</summary>
public sealed class KroxyNavPoint_ExitPark : KroxyNavPoint, IHumanStop
{
    public KroxyNavPoint[] _ExitPoints = [];

    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>A stretch of fence to watch the dinosaurs from.</summary>
public sealed class KroxyNavPoint_CageView : KroxyNavPoint, IHumanStop
{
    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>The point where visitors make up their minds about a snack.</summary>
public sealed class KroxyNavPoint_FoodBooth : KroxyNavPoint, IHumanStop
{
    public KroxyParkCell_FoodBooth _FoodBooth = null!;

    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}

/// <summary>The end of the way, behind which there is nothing to see.</summary>
public sealed class KroxyNavPoint_DeadEnd : KroxyNavPoint, IHumanStop
{
    public void ProcessHuman(KroxyHuman human) => human.ProcessNavPoint(this);
}
