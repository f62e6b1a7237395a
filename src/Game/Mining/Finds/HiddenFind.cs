namespace Kroxy.Mining;

/// <summary>Something that lies behind the ground. Once all its cells are dug free, a press makes it the player's.</summary>
public abstract class HiddenFind : Component, IPointerDown
{
    public SpriteRenderer _SpriteRenderer = null!;
    public BoxCollider _Collider = null!;

    /// <summary>The share of a cell that stays free around the picture.</summary>
    public float _Margin = 0.1f;
    public Color _ColorNotCollected = new(1, 0, 0), _ColorCanBeCollected = new(0, 1, 0);
    public Sorting _SortingOrderWhenNotCollected;
    public float _NotCollectedScaleBouncing = 1.3f, _NotCollectedBouncingDuration = 0.3f;

    /// <summary>Glitters while it can be taken.</summary>
    public SceneObject _Glitter = null!;

    Routine? m_pTint;

    /// <summary>Column after column, each from the bottom.</summary>
    public GridPoint[] Cells { get; private set; } = [];
    public Color InitColor { get; private set; }
    public bool IsCollected { get; private set; }

    public bool CanBeCollected
    {
        get
        {
            foreach (var cell in Cells)
                if (!Dig._Grid.IsClear(cell))
                    return false;
            return !IsCollected;
        }
    }

    /// <summary>It is covered where nobody has struck yet, but by no rock that stays there for good.</summary>
    public bool IsBuried
    {
        get
        {
            bool isCovered = false;
            foreach (var cell in Cells)
            {
                if (!Dig.Digger.MovesRocks && Dig._Grid.IsRockStuck(cell)) return false;
                isCovered |= !Dig._Grid.IsClear(cell) && !Dig._Grid.IsBeingDug(cell);
            }
            return isCovered;
        }
    }

    protected MineDig Dig { get; private set; } = null!;

    public void OnPointerDown(Pointer pointer)
    {
        if (CanBeCollected) EvCollected();
        else ChangeColor();
    }

    /// <summary>While the pointer is down, its colour says whether it can be taken.</summary>
    public void ChangeColor()
    {
        if (m_pTint is not { IsDone: false }) m_pTint = StartRoutine(Tinted());
    }

    /// <summary>The dig is over without it: it comes up through the ground, red and out of reach.</summary>
    public void ShowMissed()
    {
        StopAllRoutines();
        (Object.Sorting, _SpriteRenderer.Color, _Collider.Enabled) = (_SortingOrderWhenNotCollected, _ColorNotCollected, false);
        StartRoutine(DigPulse.Run(share => Transform.Scale = new(Maths.Lerp(1, _NotCollectedScaleBouncing, share)),
            _NotCollectedBouncingDuration, int.MaxValue));
    }

    /// <summary>Makes it the player's, and only then lets it fly.</summary>
    public void EvCollected()
    {
        IsCollected = true;
        Grant();
        SaveGame.Save();
        _SpriteRenderer.Color = InitColor;
        Fly();
        Object.SetActive(false);
        MineDig.EventItemCollected.FastInvoke(this);
    }

    protected void Lay(MineDig dig, GridPoint corner, int width, int height, Sprite sprite, Color color)
    {
        var size = new Vector2(width, height);
        (Dig, InitColor, _SpriteRenderer.Color, _SpriteRenderer.Sprite) = (dig, color, color, sprite);
        Cells = [.. Enumerable.Range(0, width * height).Select(i => new GridPoint(corner.X + i / height, corner.Y + i % height))];
        Transform.Position = dig._Grid.CalcCellPosition(corner) + (size - Vector2.One) / 2;
        _Collider.Box = Rect.Around(default, size);
        FitInto(size - new Vector2(2 * _Margin));
    }

    /// <summary>Puts it into the save.</summary>
    protected abstract void Grant();

    protected virtual void Fly() => Dig._Finds._Crate.Catch(this);

    protected override void Tick() => _Glitter.SetActive(_Collider.Enabled && CanBeCollected);

    /// <summary>A long bone lies along its hollow.</summary>
    void FitInto(Vector2 room)
    {
        var drawn = _SpriteRenderer.Bounds.Size;
        bool crosswise = (room.X - room.Y) * (drawn.X - drawn.Y) < 0;
        if (crosswise) drawn = new(drawn.Y, drawn.X);
        _SpriteRenderer.Transform.Rotation = crosswise ? 90 : 0;
        _SpriteRenderer.Transform.Scale = new(MathF.Min(room.X / drawn.X, room.Y / drawn.Y));
    }

    IEnumerator<Wait> Tinted()
    {
        _SpriteRenderer.Color = CanBeCollected ? _ColorCanBeCollected : _ColorNotCollected;
        do yield return Wait.NextFrame;
        while (Input.Pointer.IsDown);
        _SpriteRenderer.Color = InitColor;
    }
}
