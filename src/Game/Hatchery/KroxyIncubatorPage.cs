namespace Kroxy.Hatchery;

/// <summary>The screen on which eggs go from their nests into the incubator, and hatchlings from there to the park.</summary>
public sealed class KroxyIncubatorPage : Component
{
    const float PollSeconds = 1;

    public static QelEvent<KroxyIncubatorPage> EventCreated;
    public static QelEvent EventButtonBackPressed;

    /// <summary>The player takes a hatchling to the park; with the record of its cage, if it has one.</summary>
    public static QelEvent<KroxyEggsManager.EggData, SaveFile.cDinoCage?> EventButtonCollectPressed;

    public static QelEvent<KroxyEggsManager.EggData> EventNoSpaceForEgg;

    public GameplaySO _Gameplay = null!;
    public CurrencyVariableContainer _Currency = null!;
    public SceneObject _ButtonClose = null!;

    /// <summary>Dims the room while an egg opens.</summary>
    public ObjectInOutGroup _DarkenInOut = null!;

    public Template<KroxyTutorialArrow> _TutorialHand = null!;
    public IncubatorDevice[] _Devices = [];
    public IncubatorNest[] _NestSlots = [];

    /// <summary>How near a device draws an egg in, as a share of the screen's width.</summary>
    public float _EggDistanceToPlace = 0.2f;

    [LocalizationID] public string _MentorCageFullText = "", _MentorCageNotReadyText = "";

    /// <summary>For a cage in which nobody can be merged any more.</summary>
    [LocalizationID] public string _MentorReleaseText = "";

    KroxyEggsManager m_pEggsManager = null!;
    KroxyTutorialArrow? m_pTutorialHand;
    bool m_bLeaving;

    public void Init(KroxyEggsManager eggs)
    {
        m_pEggsManager = eggs;
        foreach (var (index, nest) in _NestSlots.Index()) nest.AttachEgg(KroxyEggsManager.GetWaitingEgg(index));
        foreach (var (index, device) in _Devices.Index()) device.Index = index;
        for (int i = 0; i < _Devices.Length && eggs.GetIncubatingEgg(i) is { } egg; i++)
            _Devices[Math.Clamp(egg.Slot, 0, _Devices.Length - 1)].PutEgg(egg, init: true);

        // Whoever has never placed an egg is shown how. Without one to place, the hint would keep the player here for ever.
        if (SaveGame.File._IncubatedEggsNo == 0 && _NestSlots[0].EggSaveData is not null && !_Devices[0].IsOccupied) Hint();
        StartRoutine(UpdateDevices());
    }

    /// <summary>The free device nearest to a point of the screen, if it is near enough.</summary>
    public IncubatorDevice? FreeDeviceNear(Vector2 point)
    {
        (IncubatorDevice? Device, float Distance) best = (null, _EggDistanceToPlace * Screen.Width);
        foreach (var device in _Devices)
            if (device is { IsShown: true, IsOccupied: false }
                && Vector2.Distance(point, device._DropPoint.Position) is var distance && distance < best.Distance)
                best = (device, distance);
        return best.Device;
    }

    public bool PutEgg(IncubatorDevice? device, IncubatorNest nest)
    {
        if (device is not { IsOccupied: false } || nest is not { EggSaveData: { } record, Kind: { } kind }) return false;
        record._TimeToIncubate = DateText.Invariant(TimeManager.Now.AddSeconds(kind._IncubationTime));
        if (_Currency._XP.IsAvailable(_Gameplay._EggsSpecialDinoUnlockXp))
            record._Special = kind._SpecialDinoProbability > Dice.Value;
        record._Slot = device.Index;
        nest.MakeEmpty();
        device.PutEgg(m_pEggsManager.AddIncubatingEgg(record), init: false);
        SaveGame.File._IncubatedEggsNo++;
        SaveGame.Save();

        m_pTutorialHand?.Hide();
        m_pTutorialHand = null;
        return true;
    }

    public void onCollectDino()
    {
        if (m_bLeaving) return;
        if (_Devices[0] is { IsReady: true, EggData: { } egg })
        {
            var cage = SaveGame.File.getCage(egg.DinoID);
            if (cage is not null && !egg.IsSpecial && !cage.isCapacityAvailable())
            {
                StartRoutine(ExplainNoRoom(egg, cage));
                return;
            }
            AnalyticsReportNewDino(egg.DinoID);
            EventButtonCollectPressed.FastInvoke(egg, cage);
            SaveGame.Save();
        }
        Close();
    }

    public void Close()
    {
        m_bLeaving = true;
        EventButtonBackPressed.FastInvoke();
    }

    protected override void OnCreated() =>
        IncubatorDevice.EventOpenEggPressed.Listen(this, _ => _DarkenInOut.StartTransitionIn());

    protected override void OnStarted() => EventCreated.FastInvoke(this);

    void Hint()
    {
        _ButtonClose.SetActive(false);
        m_pTutorialHand = _TutorialHand.Instantiate(Object, _NestSlots[0]._EggImage.Transform.Position);
        m_pTutorialHand.Object.Sorting = new(SortingLayers.HUD);
    }

    IEnumerator<Wait> UpdateDevices()
    {
        while (!m_bLeaving)
        {
            m_pEggsManager.UpdateEggsInIncubator();
            foreach (var device in _Devices) device.UpdateDevice();
            yield return Wait.Seconds(PollSeconds);
        }
    }

    IEnumerator<Wait> ExplainNoRoom(KroxyEggsManager.EggData egg, SaveFile.cDinoCage cage)
    {
        m_bLeaving = true;
        bool hasEveryLevel = _Gameplay.GetDino(egg.DinoID) is { } species && cage.isFullHouse(species.NumLevels);
        DialogManager.ShowMentor(cage is not { _Ready: true, _FirstTime: false } ? _MentorCageNotReadyText
            : hasEveryLevel ? _MentorReleaseText : _MentorCageFullText);
        EventNoSpaceForEgg.FastInvoke(egg);
        yield return DialogMentor.EventMentorEndHiding.Next();
        Close();
    }

    void AnalyticsReportNewDino(string dinoId) => QelAnalytics.Custom("Dino Completed", new Dictionary<string, object>
    {
        ["Dino ID"] = dinoId,
        ["Reason"] = "Egg",
        ["Coins No"] = _Currency._Coins.RealValue,
        ["Gems No"] = _Currency._Gems.RealValue,
        ["XP No"] = _Currency._XP.RealValue,
    });
}
