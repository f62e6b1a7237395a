namespace Kroxy.Content;

/// <summary>Column 0: the gate and the ticket booth.</summary>
static class EntranceColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        cell.Drive(0, length: 3.4f, width: 1);
        var gate = cell.Thing("buildings;gate-logs", 0, 1.75f).Answering();
        gate.Add<SortingGroup>();
        gate.AddWorldLabel("Name", "ID_PARK_NAME", Styles.On(Hue.Yellow, 42)).At(0, 2.74f).Sized(290, 56);
        cell.Thing("buildings;tickets1", -2.05f, 0.2f, scale: 0.85f).OpeningLater();
        cell.Thing("path;flowerbed", 2.3f, 1.2f, scale: 0.75f);
        cell.Plant(kind: 3, 1.5f, 3.2f, scale: 0.7f);
        cell.Plant(kind: 2, -1.5f, 3.2f, scale: 0.7f);

        var invitation = Cells.Spot(cell.Object, "Invitation", 1.62f, 0.1f);
        invitation.Add<SortingGroup>();
        Houses.Board(invitation, "ID_PARK_THIS_WAY", 0, 0);
        invitation.AddPicture("Arrow", "ui;arrow_right").Scaled(0.007f).At(1.04f, 0.42f).Object
            .Add(new Bob { Reach = new(0.05f, 0), Period = 1.2f });
        Cells.Button(invitation, new(-1, 0, 2.3f, 0.8f))._OnClick.Add(GoToFirstCage);
    }

    static void GoToFirstCage()
    {
        var camera = KroxyParkManager.singleton._ParkCamera;
        if (!camera.IsFree) return;
        KroxySfxManager.PlayOnceSfx(camera._SfxWipe);
        camera.MoveToParkCell(new(1), camera._MoveTimeToGate);
    }
}
