namespace Kroxy.Content;

/// <summary>The canvas on which all dialogs appear, with their manager and the dark sheet behind them.</summary>
public static class DialogStage
{
    static readonly Color Dusk = Color.Rgb(0x1b2a52).WithAlpha(0.66f);

    public static void AddTo(Scene scene)
    {
        var stage = scene.AddCanvas("Dialogs", SortingLayers.Dialogs).Add<Unframed>().Object;
        var backdrop = stage.AddPanel("Backdrop", "ui;backdrop").Fill().AddInOut(0.12f).Fades(Curve.Linear).StartsOut();
        var sheet = backdrop.Object;
        sheet.Add(new BackdropHole { _Whole = sheet.Get<Image>()!, _Hole = "ui;backdrop_hole", Color = Dusk });
        sheet.Add<WindowCover>();
        stage.Add(new DialogManager { _Black = backdrop });
        stage.Add<OverTitle>();
        stage.Add<DialogRouter>();
        foreach (var routes in GameContent.Rooms.Select(room => room.Routes).OfType<Component>()) stage.Add(routes);
    }

    /// <summary>Lifts all dialogs together: one by itself would hide those that open over it.</summary>
    sealed class OverTitle : Component
    {
        protected override void Tick() =>
            Object.Sorting = new(Scenes.IsLoaded(Loader.SceneName) ? TitleScenery.Layer + 1 : SortingLayers.Dialogs);
    }
}
