namespace Kroxy.Mining;

/// <summary>A look into the crate, with the choice of another dig or the park.</summary>
public abstract class DialogMineHaul : DialogHaulAndAgain
{
    const float SecondsPerSlot = 0.1f;

    public MineReveal _Reveal = null!;

    /// <summary>In the order in which they appear.</summary>
    public SceneObject[] _Buttons = [];

    /// <summary>The dig whose finds are shown. In the gallery there is none.</summary>
    protected MineDig? Dig { get; private set; }

    protected virtual bool EpicsGlow => false;

    public virtual void InitDialog(MineDig dig)
    {
        Dig = dig;
        List<cCollectedDigItem> haul = [.. dig._Finds.ForCrate.Where(find => find.IsCollected).Select(EntryOf)];
        Describe(haul, dig.DigPrice);
    }

    public override void ShowDialog()
    {
        _Reveal.Conceal([.. _Slots.Children, .. _Buttons]);
        base.ShowDialog();
    }

    public void EvBtnDigAgainPressed() => DigAgain(() =>
    {
        MarkAnnounced();
        HideDialog();
        Dig?.DigAgain();
    });

    public void EvBtnBackToSaurvalePressed()
    {
        MarkAnnounced();
        HideDialog();
        Dig?.Leave();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _Reveal.PopSlots(_Slots.Children, apart: SecondsPerSlot);
        _Reveal.PopButtons(_Buttons, delay: MathF.Max(2 * _Slots.Children.Count, 1) * SecondsPerSlot);
    }

    cCollectedDigItem EntryOf(HiddenFind find) => new()
    {
        _Sprite = find._SpriteRenderer.Sprite!,
        _Count = 1,
        _Color = find.InitColor,
        _DinoID = (find as HiddenBone)?.Dispenser._Bone._DinoID,
        _Epic = EpicsGlow && find is HiddenBone { Dispenser._Bone._MeBeEpic: true },
    };
}
