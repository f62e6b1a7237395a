namespace Kroxy.Multidig;

/// <summary>The controls of a dig on an island: pickaxes and their refill, the time, the finds and the way out.</summary>
public sealed class IslandPage : Component
{
    const float SecondsBetweenPickaxes = 0.1f, FlightSeconds = 0.8f, SinkDelay = 0.5f;

    public static QelEvent<IslandPage> EventButtonExitPressed;

    /// <summary>The time is over: what has been dug is the player's, but nobody digs any more.</summary>
    public static QelEvent<IslandPage> EventTimeOut;

    public IslandView _View = null!;
    public IslandFee _Fee = null!;

    /// <summary>The pickaxes left.</summary>
    public IntVariable _KilofNo = null!;
    public ObjectInOutGroup[] _Tools = [];
    public ObjectInOutGroup _BuyMoreToolsButton = null!;

    /// <summary>Takes the offer's place once there is nothing left to dig for.</summary>
    public ObjectInOutGroup _DugUpNote = null!;
    public PriceTag _ToolsPrice = null!;
    public AudioClip _SfxMorePickaxe = null!;

    /// <summary>Beckons once there is nothing left to do but go.</summary>
    public Pulse _ExitCall = null!;

    public Text _TimerText = null!, _BonesNoText = null!;
    public Image _ProgressBar = null!;

    /// <summary>The chest for the bones that are picked up, and how many are in it.</summary>
    public ItemsBox _ItemBox = null!;
    public SceneObject _CollectedBonesNoRoot = null!;
    public Text _CollectedBonesNoText = null!;
    public Template<Image> _CollectedItemFactory = null!;
    public CollectedDigItemsSet _CollectedItemsSet = null!;

    /// <summary>What a new set of pickaxes costs.</summary>
    public int ToolsCost => _Fee.Now.Coins;

    public bool IsTimeOut { get; private set; }

    public bool IsDugUp => _View.Dig.IsMapKnown && _View.Dig.Map.IsDugUp(_KilofNo.Value);
    bool OffersTools => _KilofNo.Value == 0 && !IsTimeOut && _View.Dig.SecondsLeft > 0 && !IsDugUp;

    /// <summary>How many bones the player has picked up on this visit.</summary>
    public int NumBonesPickedUp => _CollectedItemsSet.TotalItemsNo;

    public void OnBuyMoreToolsButton()
    {
        if (OffersTools) _View.Dig.AskForBones(Sell);
    }

    /// <summary>The look into the chest shows all that has been won, also what nobody has tapped.</summary>
    public void OnExitButton()
    {
        _View.PickUpWon();
        EventButtonExitPressed.FastInvoke(this);
    }

    protected override void OnCreated()
    {
        _CollectedItemsSet.Clear();
        _CollectedBonesNoRoot.SetActive(false);
        _KilofNo.onValueChanged.Listen(this, _ => ShowPickaxes());
        IslandView.EventRefreshed.Listen(this, _ => ShowBones());
        IslandView.EventRefreshed.Listen(this, _ => ShowOffer());
        IslandFinds.EventBonePickedUp.Listen(this, EvBonePickedUp);
    }

    protected override void OnStarted()
    {
        _KilofNo.SetValue(_View.Dig.PickaxesLeft);
        _ToolsPrice.OfferWhile(() => OffersTools, ShowOffer);
        CallEvery(0, 1, UpdateTime);
    }

    /// <summary>On a slow line the player may be on the way out by now, and buys nothing any more.</summary>
    void Sell(bool areBonesLeft)
    {
        if (!areBonesLeft || DialogManager.IsAnyOpen || !KroxyGameInput.IsActive || !_ToolsPrice.TryPay()) return;
        _KilofNo.SetValue(_View.Dig.PickaxesLeft = IIslandDig.PickaxesInSet);
        SaveGame.Save();
        KroxySfxManager.PlayOnceSfx(_SfxMorePickaxe);
    }

    void UpdateTime()
    {
        if (IsTimeOut) return;
        int left = _View.Dig.SecondsLeft;
        if (left > 0)
        {
            _TimerText.Set(UtilTime.WriteClock(left, stackalloc char[UtilTime.ClockLength]));
            return;
        }
        IsTimeOut = true;
        _TimerText.Value = LocalizationManager.singleton["ID_ISLAND_TIMEOUT"];
        ShowOffer();
        EventTimeOut.FastInvoke(this);
    }

    /// <summary>A new set drops in one after the other.</summary>
    void ShowPickaxes()
    {
        float delay = 0;
        foreach (var (index, tool) in _Tools.Index())
        {
            if (index >= _KilofNo.Value) tool.StartTransitionOut();
            else if (!tool.IsInState(ObjectInOutGroup.EState.IN))
                CallAfter(delay += SecondsBetweenPickaxes, () => tool.StartTransition(index < _KilofNo.Value));
        }
        _ToolsPrice.Show(_Fee.Now);
        ShowOffer();
    }

    /// <summary>Whoever has no pickaxe left may buy a set, as long as there are bones to be had, or else is shown out.</summary>
    void ShowOffer()
    {
        bool isDugUp = IsDugUp;
        _BuyMoreToolsButton.StartTransition(OffersTools);
        _DugUpNote.StartTransition(isDugUp);
        _ExitCall.Enabled = IsTimeOut || isDugUp;
    }

    void ShowBones()
    {
        var (found, all) = _View.Dig.Bones;
        _BonesNoText.Value = all > 0 ? $"{found}/{all}" : "--:--";
        _ProgressBar.Fill = all > 0 ? (float)found / all : 0;
    }

    void EvBonePickedUp(IslandBone bone)
    {
        var found = bone.Bone.Bone;
        _CollectedItemsSet.AddItem(found.Sprite, 1, first_time: false, Color.White, compact: true, species: found._DinoID);
        ShowBones();
        StartRoutine(FlyIntoBox(bone));
    }

    IEnumerator<Wait> FlyIntoBox(IslandBone bone)
    {
        var icon = _CollectedItemFactory.Instantiate(Object);
        (icon.Sprite, icon.Transform.Size) = (bone.Bone.Bone.Sprite, bone.SizeOnScreen);
        (icon.Transform.Position, icon.Transform.Rotation) = (Screen.PointOf(bone.Object), bone.Transform.WorldRotation);
        _ItemBox.OpenItemBoxLid();
        StartRoutine(Easing.TweenLocalScale(
            icon.Transform, Vector2.Zero, FlightSeconds - SinkDelay, Easing.EaseType.CubicInOut, SinkDelay));
        yield return Wait.For(Easing.TweenPosition(
            icon.Transform, _ItemBox.Transform.Position, FlightSeconds, Easing.EaseType.CubicInOut));
        Destroy(icon.Object);
        _CollectedBonesNoText.Value = $"{_CollectedItemsSet.TotalItemsNo}";
        _CollectedBonesNoRoot.SetActive(true);
    }
}
