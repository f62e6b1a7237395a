namespace Kroxy.Framework;

/// <summary>One node of an <see cref="RNS"/>.</summary>
public sealed class RNSData
{
    /// <summary>From the path's object.</summary>
    public Vector2 _Position;

    /// <summary>The direction in which the path passes through.</summary>
    public Vector2 _Velocity;

    /// <summary>The straight way to the next node; 0 for the last.</summary>
    public float _Distance;
}

/// <summary>A smooth path through some nodes. Its object moves it, but neither turns nor scales it.</summary>
public sealed class RNS : Component
{
    static readonly Rect LowerHalf = new(0, 0, 1, 0.5f), UpperHalf = new(0, 0.5f, 1, 0.5f);

    public List<RNSData> _Nodes = [];

    public int NodeCount => _Nodes.Count;
    public Vector2 Position => Transform.Position;

    /// <summary>The length of the path, measured straight from node to node.</summary>
    public float MaxDistance { get; private set; }

    /// <summary>The point at 0 to 1 of a cubic that leaves one point and reaches another at the given velocities.</summary>
    public static Vector2 GetPositionOnCubic(Vector2 startPos, Vector2 startVel, Vector2 endPos, Vector2 endVel, float time)
    {
        float left = 1 - time;
        return left * left * ((1 + 2 * time) * startPos + time * startVel)
            + time * time * ((1 + 2 * left) * endPos - left * endVel);
    }

    /// <summary>Rounds the path anew; call it after changing nodes.</summary>
    public void Init()
    {
        Measure();
        if (NodeCount < 2) return;
        for (int i = 1; i < NodeCount - 1; i++) _Nodes[i]._Velocity = Maths.Direction(Heading(i - 1) + Heading(i));
        _Nodes[0]._Velocity = GetStartVelocity(0);
        _Nodes[^1]._Velocity = GetEndVelocity(NodeCount - 1);
    }

    public Vector2 GetStartVelocity(int index) => (3 * Heading(index) - _Nodes[index + 1]._Velocity) / 2;
    public Vector2 GetEndVelocity(int index) => (3 * Heading(index - 1) - _Nodes[index - 1]._Velocity) / 2;

    /// <summary>The point in the world at 0 to 1 of the path's length.</summary>
    public Vector2 GetPosition(float time) => Position + GetLocalPosition(time);

    public Vector2 GetLocalPosition(float time)
    {
        if (!(time > 0) || NodeCount < 2) return GetNodePos(0);
        if (time >= 1) return _Nodes[^1]._Position;

        float way = MaxDistance * time;
        int index = 0;
        while (index < NodeCount - 2 && way > _Nodes[index]._Distance) way -= _Nodes[index++]._Distance;
        var (from, to) = (_Nodes[index], _Nodes[index + 1]);
        float length = from._Distance, share = Maths.InverseLerp(0, length, way);
        return GetPositionOnCubic(from._Position, from._Velocity * length, to._Position, to._Velocity * length, share);
    }

    public Vector2 GetNodePos(int index) => Has(index) ? _Nodes[index]._Position : default;
    public Vector2[] GetAllNodesPos() => [.. _Nodes.Select(node => node._Position)];

    public void AddNode(Vector2 position) => InsertNode(NodeCount, position);

    public void InsertNode(int index, Vector2 position)
    {
        _Nodes.Insert(index, new() { _Position = position });
        Measure();
    }

    public void RemoveNode(int index)
    {
        if (Has(index)) _Nodes.RemoveAt(index);
        Measure();
    }

    public void SetNodePos(int index, Vector2 position)
    {
        if (Has(index)) _Nodes[index]._Position = position;
        Measure();
    }

    public void MoveAllNodes(Vector2 offset)
    {
        foreach (var node in _Nodes) node._Position += offset;
    }

    public void PrintNodes()
    {
        foreach (var (index, node) in _Nodes.Index())
            Log.Info($"Node[{index}] -> Pos = {node._Position} -> Dist = {node._Distance}");
    }

    /// <summary>A ribbon for a picture with a dash in its lower half and a dot in its upper.</summary>
    public Ribbon? Generate(float width, float pieceLength, int dotsAfter) =>
        Generate(width, pieceLength, dotsAfter, LowerHalf, UpperHalf);

    /// <summary>A ribbon along the path on which every so many pieces is a dot; none without two nodes.</summary>
    public Ribbon? Generate(float width, float pieceLength, int dotsAfter, Rect lineUV, Rect dotUV)
    {
        Init();
        if (NodeCount < 2) return null;
        int pieces = (int)(MaxDistance / pieceLength);
        return new(GetLocalPosition, width, pieces, piece => dotsAfter != 0 && piece % dotsAfter == 0 ? dotUV : lineUV);
    }

    protected override void OnCreated()
    {
        // At a scale of 1 the ribbon lies on the path. In a dialog that has yet to pop up there is no scale to undo.
        if (Transform.WorldScale is { X: not 0, Y: not 0 } scale) Transform.Scale /= scale;
        Init();
    }

    bool Has(int index) => index >= 0 && index < NodeCount;

    Vector2 Heading(int index) => Maths.Direction(_Nodes[index + 1]._Position - _Nodes[index]._Position);

    void Measure()
    {
        MaxDistance = 0;
        for (int i = 0; i < NodeCount; i++)
        {
            _Nodes[i]._Distance = Has(i + 1) ? Vector2.Distance(_Nodes[i]._Position, _Nodes[i + 1]._Position) : 0;
            MaxDistance += _Nodes[i]._Distance;
        }
    }
}
