using Kroxy.Support;
using static Kroxy.Support.ConsoleTier;

namespace Kroxy.Content;

/// <summary>The form on which a park is made up: a tier to begin with, and everything that can differ from it.</summary>
static class TemplateLook
{
    static readonly (string Name, Func<SamplePark> Park)[] m_vTiers =
        [("First morning", SampleSaves.New), ("A week", () => SampleSaves.Grown()), ("Months", SampleSaves.Huge)];

    public static Action Build(SceneObject page)
    {
        var gameplay = Shared.Gameplay;
        var it = page.Add(new TemplatePage
        {
            _Gameplay = gameplay, _ConsoleLocations = gameplay._Lokacje, _Trashe = Economy.All<TrashSO>(),
            _SelectedTier = TierOf(SampleSaves.New()),
        });
        var form = page.AddLongForm(bottom: 140);
        form.AddFormButtons([.. m_vTiers.Select(tier => (tier.Name, Hue.Blue, Choose(tier.Park)))]);
        it._Numbers =
        [
            form.AddNumberFor(ParcelPage.Coins, "Coins"), form.AddNumberFor(ParcelPage.Gems, "Gems"),
            form.AddNumberFor(TemplatePage.AchievementTier, "Group of goals"),
        ];
        Dinos(it, form);
        it._Toggles =
        [
            .. TemplatePage.Switched.Select(building => form.AddSwitchFor(building.ToString(), building.ToString())),
            .. it._ConsoleLocations.Select(site => form.AddSwitchFor(site._ID, $"Site {site._ID}")),
            .. it._Trashe.Select(find => form.AddSwitchFor(find._ID, $"Find {find._ID}")),
        ];
        page.AddButton("ButtonPlay", Hue.Red, Words.Plain("Play this park"), page.AfterAsking(
            "The made-up park takes the place of this profile's own. Go on?", it.TestSave), width: 480)
            .At(Anchor.Bottom, 0, 76);
        return ParcelPage.Forget;

        Action Choose(Func<SamplePark> park) => () => it.OnStartTemplateButton(TierOf(park()));
    }

    static void Dinos(TemplatePage it, SceneObject form)
    {
        var head = form.AddFormRow("Species", "Dinosaurs");
        head.AddPictureButton("ButtonBack", "ui;arrow_left", it.PrevDino).Scaled(0.8f).At(Anchor.Left, 250, 0);
        head.AddPictureButton("ButtonOn", "ui;arrow_right", it.NextDino).Scaled(0.8f).At(Anchor.Right, -40, 0);
        it._DinoName = head.AddLabel("Name", Words.None).Fill(290, 0, 80, 0);
        it._DinoLevelInputs = [.. Enumerable.Range(1, 6).Select(level => form.AddNumberFor($"Level{level}", $"Level {level}"))];
        it._DinoLevelIcons = [.. it._DinoLevelInputs.Select(
            input => input.Object.Parent!.AddIcon("Icon", null, 72).At(Anchor.Left, 160, 0))];
    }

    /// <summary>What a sample park has, in the few figures of a tier.</summary>
    static ConsoleTier TierOf(SamplePark sample) => new()
    {
        _Coins = sample.Save._CoinsNo, _Gems = sample.Save._BillsNo, _GoalGroup = sample.Save._AchievementGroupID,
        _Expeditions = sample.Save._GamesNoCounter,
        _Dinos = [.. sample.Save._Cages.Values.Select(DinosIn)],
        _Tutorials = [.. sample.Save._TutorialCompleted.Select(Enum.Parse<KroxyTutorialSO.eTutorialID>)],
        _Buildings = [.. BuildingsOf(sample.Save)],
        _Locations = Array.FindAll(Shared.Gameplay._Lokacje, site => sample.Save._Locations.Contains(site._ID)),
    };

    static cDino DinosIn(SaveFile.cDinoCage cage) => new()
    {
        _ID = Enum.Parse<eDinoID>(cage._DinoID!),
        _Levels = [.. Enumerable.Range(1, 6).Select(level => cage._Dinos.Count(dino => dino._Level == level))],
    };

    static IEnumerable<eBuilding> BuildingsOf(SaveFile save)
    {
        if (save._TrashBestiaryUnlocked) yield return eBuilding.TrashBestiary;
        if (save._ExpeditionUnlocked) yield return eBuilding.Expeditions;
        if (save._IncubatorUnlocked) yield return eBuilding.Incubator;
        if (save._ArenaUnlocked) yield return eBuilding.Arena;
        if (save._ArenaMultiplayerUnlocked) yield return eBuilding.Multiarena;
        if (save._TicketBoothLevel > 0) yield return eBuilding.TicketBooth;
        if (save._PhotoBoothUnlocked) yield return eBuilding.PhotoBooth;
    }
}
