namespace Kroxy.Tests.Park;

/// <summary>A player without a plan or patience: each move begins while the last one may still be under way.</summary>
sealed class RandomPlayer(HeadlessHost host, int seed)
{
    static readonly Place[] Outings = [Place.DigSiteSelector, Place.Incubator, Place.DinoBestiary, Place.DinoLair, Place.Arena];
    static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Left, Key.Right, Key.Right];

    readonly Random m_pLuck = new(seed);
    readonly TrainingCampManager m_pCamp = new();

    /// <summary>What it has done, to retrace a failure by.</summary>
    public List<string> Diary { get; } = [];

    /// <summary>The dinosaurs that it has brought home from the reconstruction.</summary>
    public int Rebuilt { get; private set; }

    static KroxyParkManager? Park =>
        KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton is { InitCompleted: true } park ? park : null;

    static KroxyParkCell_Cage? CageInView =>
        Park is { IsParkEnabled: true } park ? park.GetCell<KroxyParkCell_Cage>(park._ParkCamera.DestParkPosition) : null;

    Vector2 Anywhere => new(Between(0, Screen.Width), Between(0, Screen.Height));

    public void Move()
    {
        Action[] moves =
        [
            TapAnywhere, TapSomething, TapSomething, TapSomething, Swipe, Swipe, Drag, StrikeKey, StrikeKey, StrikeKey,
            Merge, Merge, Merge, Merge, Merge, Merge, Throw, Throw, HoldAndBeDisturbed, HoldAndBeDisturbed,
            LookForWork, Minimise, LetTimePass, Travel, LendOut,
        ];
        Do(CageInView is null && m_pLuck.Next(3) == 0 ? LookForWork : Pick(moves));
        host.Run(Pick([0, 0, 0.05f, 0.2f, 0.5f, 1.5f]));
    }

    static Vector2 PointOn(KroxyParkCageDino dino) =>
        dino.ParkManager.ParkToScreenPoint(dino.Position + new Vector2(0, dino._Posture.GripHeight * 0.8f));

    /// <summary>The settings can swap the save, and the farewell ends the game.</summary>
    static bool IsTaboo(SceneObject? hit) =>
        hit?.GetInParents<DialogSettings>() is not null || hit?.GetInParents<DialogExitGame>() is not null;

    float Between(float min, float max) => min + (max - min) * m_pLuck.NextSingle();
    T Pick<T>(IReadOnlyList<T> choices) => choices[m_pLuck.Next(choices.Count)];
    KroxyParkCageDino? AnyDino() => CageInView is { NumDinosActive: > 0 } cage ? Pick(cage.ActiveDinos) : null;

    void Do(Action move)
    {
        Diary.Add($"{Time.Frame} {Places.Current} {Park?._ParkCamera.DestParkPosition.X}: {move.Method.Name}");
        move();
    }

    void Stroke(Vector2 from, Vector2 way, float seconds)
    {
        if (!IsTaboo(Stage.Pick(from))) host.Drag(from, from + way, seconds);
    }

    void TapAnywhere() => Stroke(Anywhere, default, 0);
    void Swipe() => Stroke(Anywhere, new(Pick([-600, -100, -100, 100, 600]), 0), Between(0.05f, 0.2f));
    void Drag() => Stroke(Anywhere, new(Between(-600, 600), Between(-200, 200)), Between(0.3f, 1));
    void StrikeKey() => host.Press(Pick(Keys));
    void LetTimePass() => Time.Device.Advance(TimeSpan.FromMinutes(Pick([1, 20, 600])));

    void TapSomething()
    {
        var points = Scenes.FindAll<IPointerClick>().Cast<Component>()
            .Select(thing => (thing.Object, Point: Screen.PointOf(thing.Object) + new Vector2(0, 15)))
            .Where(aim => Screen.Rect.Contains(aim.Point))
            .Where(aim => (Stage.Pick(aim.Point)?.GetInParents<IPointerClick>() as Component)?.Object == aim.Object).ToList();
        if (points.Count == 0) return;
        var (thing, point) = Pick(points);
        Diary[^1] += $" {thing.Name}";
        for (int taps = Pick([1, 1, 2]); taps > 0; taps--) Stroke(point, default, 0);
    }

    void Merge()
    {
        if (CageInView is { IsCurrentLevelCageFull: false } cage && !cage.GetCanMergeDinos() && Park!._ParkCamera.IsFree)
            Hatch(cage.SaveData);
        if (CageInView?.GetDinosToMerge() is not var (held, partner) || IsTaboo(Stage.Pick(PointOn(held)))) return;
        Input.Press(PointOn(held));
        host.Step();
        for (int frame = 0; frame < 30 && partner.IsAlive; frame++)
        {
            Input.Move(PointOn(partner));
            host.Step();
        }
        Input.Release(Input.Pointer.Position);
        host.Step();
    }

    static void Hatch(SaveFile.cDinoCage cage)
    {
        KroxyIncubatorPage.EventButtonCollectPressed.FastInvoke(new(new() { _DinoID = cage._DinoID }, Shared.Gameplay), cage);
        SaveGame.Save();
    }

    void Throw()
    {
        if (AnyDino() is { } dino) Stroke(PointOn(dino), new(0, 400), 0.08f);
    }

    void HoldAndBeDisturbed()
    {
        var point = AnyDino() is { } dino && m_pLuck.Next(2) == 0 ? PointOn(dino) : Anywhere;
        if (IsTaboo(Stage.Pick(point))) return;
        Input.Press(point);
        host.Step();
        Input.Move(point + new Vector2(Between(-400, 400), Between(-200, 200)));
        host.Run(0.3f);
        Do(Pick<Action>([StrikeKey, Minimise, LetTimePass, Travel, LendOut]));
        host.Run(Between(0, 1.2f));
        Input.Release(Input.Pointer.Position);
        host.Step();
    }

    void LookForWork()
    {
        if (Places.Current != Place.Park) ComeHome();
        else if (DialogManager.singleton.NumOpenedDialogs > 0) host.Press(Key.Escape);
        else if (Park is { } park)
        {
            var sites = park.GetCagesUnderConstruction();
            KroxyParkCell goal = sites.Count > 0 && m_pLuck.Next(3) == 0 ? Pick(sites) : Pick(park.GetAllCages());
            park._ParkCamera.FastTravelTo(goal.ParkPosition.X);
        }
    }

    void Minimise()
    {
        App.Pause(true);
        host.Step();
        Time.Device.Advance(TimeSpan.FromSeconds(Pick([2, 2, 30, 30, 3600])));
        App.Pause(false);
        host.Step();   // a long absence restarts the game before anybody can lift a finger
    }

    void Travel()
    {
        if (Places.Current != Place.Park) ComeHome();
        else if (DialogManager.singleton.NumOpenedDialogs == 0)
        {
            WorkshopOrder.Cancel();
            WorkshopOrder.Place(Pick(Shared.Gameplay._Dinozaury), cage: null);
            KroxyParkFader.GoTo(m_pLuck.Next(3) == 0 ? Place.Reconstruction : Pick(Outings));
        }
    }

    void ComeHome()
    {
        if (Places.Current != Place.Reconstruction || KroxyParkFader.Underway is not null)
        {
            host.Press(Key.Escape);
            return;
        }
        var workshop = Scenes.FindAll<KroxyReconstructionPage>().Single();
        if (workshop.IsClosing) return;
        workshop.DinoCompleted();
        Rebuilt++;
    }

    /// <summary>Sends a dinosaur to the party or the camp, or has one of them back.</summary>
    void LendOut()
    {
        if (CageInView is not { SaveData._Dinos.Count: > 0 } cage) return;
        var record = Pick(cage.SaveData._Dinos);
        (m_pCamp.SharedData.TrainingDinoData, m_pCamp.SharedData.TrainingDinoSaveData) = (cage.DinoData, record);
        if (cage.GetDinoDisabled(record) is not null)
            KroxyParkCellObject_RaveSlot.EventDinoLeftParty.FastInvoke(record, cage.DinoData);
        else if (cage.GetDinoActive(record) is null) TrainingCampManager.EventTreningCancelled.FastInvoke(m_pCamp);
        else if (m_pLuck.Next(2) == 0) KroxyParkCellObject_RaveSlot.EventDinoEnterParty.FastInvoke(record, cage.DinoData);
        else TrainingCampManager.EventTreningBegin.FastInvoke(m_pCamp);
    }
}
