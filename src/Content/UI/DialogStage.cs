namespace Kroxy.Content;

/// <summary>The canvas on which all dialogs appear, with their manager and the dark sheet behind them.</summary>
public static class DialogStage
{
    public static void AddTo(Scene scene)
    {
        var stage = scene.AddCanvas("Dialogs", SortingLayers.Dialogs);
        var backdrop = stage.AddPanel("Backdrop", "ui;backdrop").Fill().AddInOut(0.12f).Fades(Curve.Linear).StartsOut();
        stage.Add(new DialogManager { _Black = backdrop });
        stage.Add<DialogRouter>();
        foreach (var routes in GameContent.Rooms.Select(room => room.Routes).OfType<Component>()) stage.Add(routes);
    }
}
