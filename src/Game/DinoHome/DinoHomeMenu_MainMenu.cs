namespace Kroxy.DinoHome;

/// <summary>The wardrobe under the stage, with a tab for the dinosaurs and one for each part of the body.</summary>
public sealed class DinoHomeMenu_MainMenu : Component
{
    public static QelEvent EventButtonBackToParkPressed;

    public ObjectInOutGroup _Fader = null!;
    public CategoryBar _Categories = null!;
    public CategoryButton _ButtonDinos = null!;
    public Image _SpeciesIcon = null!;
    /// <summary>Takes its place when the cage is empty.</summary>
    public SceneObject _NobodyHome = null!;

    protected override void OnCreated()
    {
        DinoHomeManager.EventInitialized.Listen(this, EvDinoHomeMangerInitialized);
        DinoHomeButtonBack.EventButtonPressed.Listen(this, EvButtonBackToParkPressed);
    }

    void EvDinoHomeMangerInitialized(DinoHomeManager manager)
    {
        _Fader.SetState(manager.NumDinos > 0);
        _NobodyHome.SetActive(manager.NumDinos == 0);
        if (manager.SelectedDino is not { } dino) return;
        _SpeciesIcon.Sprite = dino.Figure._Species._StickerIcon;
        _Categories.Select(_ButtonDinos);
    }

    void EvButtonBackToParkPressed()
    {
        _Fader.StartTransitionOut();
        _Categories.Select(null);
        EventButtonBackToParkPressed.FastInvoke();
    }
}

/// <summary>The way back to the cage. Escape first refuses the piece on offer.</summary>
public sealed class DinoHomeButtonBack : Component
{
    public static QelEvent EventButtonPressed;

    public Button _Button = null!;
    public DinoHomeDlg_BuyDecoration _Offer = null!;

    public void EvButtonPressed() => EventButtonPressed.FastInvoke();

    protected override void OnCreated() => DialogManager.EventDeviceButtonBackPressed.Listen(this, _ => EvEscape());

    void EvEscape()
    {
        if (_Offer.SelectedItem is null) _Button.Press();
        else _Offer.EvButtonClosePressed();
    }
}
