/*
 * Builds figures with DinoFigure.Make and checks their parts, clothes and blinking without a cage
 * around them. The constructor registers the game content first, because Rex, Piece and the loops
 * over the species look things up in it. Clothes are judged through Worn, which reads the sprites
 * on the puppet's places, so the tests see what is shown and not what was asked for. The last two
 * tests use a bench scene and a diorama and move the figures by taps and drags.
 */
using Slot = Kroxy.Dinos.DinosaurDecorationSO.EType;

namespace Kroxy.Tests.Dinos;

/// <summary>The figures of all species, with their eyes and their clothes.</summary>
public sealed class DinoFigureTests : WorldTest
{
    public DinoFigureTests() => GameContent.Register();

    /// <summary>
    /// Looked up at each use, since a static field would be filled before the constructor has
    /// registered the content.
    /// </summary>
    static DinosaurSO Rex => Shared.Gameplay.GetDino(eDinoID.Dino2)!;

    [WorldFact]
    public void Every_level_of_every_species_has_a_figure_with_eyes_and_a_place_for_each_piece()
    {
        foreach (var species in Shared.Gameplay._Dinozaury)
            for (int level = 1; level <= species.NumLevels; level++)
            {
                var figure = DinoFigure.Make(species, level, null)!;
                // A place names two parts, Part and After. Both must exist in the puppet, as must
                // the parts of the eyes, and the message tells which figure lacks which.
                var parts = figure._Puppet.Pieces.SelectMany(place => (string[])[place.Part, place.After!])
                    .Concat(figure._Eyes._Eyes);
                Assert.Equal((species, level), (figure._Species, figure._Level));
                Assert.All(parts, part => Assert.True(figure._Puppet.HasPart(part), $"{figure} lacks {part}"));
            }
    }

    [WorldFact]
    public void Clothes_put_on_in_a_hidden_cage_stay_on_and_only_on_that_figure()
    {
        // The parent is inactive, so the hat goes on before the figure has ever been active, and
        // waking it must not undo that. The second figure has the same species and level, so
        // anything shared between them would show on it.
        var cage = Scenes.Active.Add("Cage", active: false);
        var (dressed, bare) = (DinoFigure.Make(Rex, 3, cage)!, DinoFigure.Make(Rex, 3, cage)!);
        dressed._Decorations.SetDecoration(Piece("hat_cap"));
        cage.SetActive(true);

        Assert.Equal(["wear;hat_cap"], Worn(dressed));
        Assert.Empty(Worn(bare));
    }

    [WorldFact]
    public void Every_hatchling_takes_off_its_eggshell_for_a_hat()
    {
        foreach (var species in Shared.Gameplay._Dinozaury)
        {
            var hatchling = DinoFigure.Make(species, 1, null)!;
            hatchling._Decorations.SetDecoration(Piece("hat_cap"));
            Assert.False(hatchling._Puppet.IsPartVisible("eggshell"));
            hatchling._Decorations.RemoveDecoration(Piece("hat_cap"));
            Assert.True(hatchling._Puppet.IsPartVisible("eggshell"), $"{hatchling} has no eggshell");
        }
    }

    [WorldFact]
    public void Dressing_again_takes_off_the_eyes_of_a_boost()
    {
        var figure = DinoFigure.Make(Rex, 3, null)!;
        var wardrobe = new DressRoomSaveFile();
        // The wardrobe holds a tail piece and nothing for the eyes. Dress must still clear the
        // goggles, so an empty slot counts as an instruction too.
        wardrobe.SetDecoration("rex", Piece("tail_bell"));
        figure._Decorations.InitBoostDecotation(Rex._BoostEyeDecoration);
        Assert.Equal(["wear;glasses_goggles"], Worn(figure));

        figure._Decorations.Dress(wardrobe, "rex", Shared.Gameplay);

        Assert.Equal(["wear;tail_bell"], Worn(figure));
        Assert.True(figure._Decorations.GetRenderers(Slot.TAIL)[0].Hangs);
    }

    [WorldFact]
    public void Clothes_fly_to_the_lair_and_vanish()
    {
        var figure = DinoFigure.Make(Rex, 3, null)!;
        var lair = new SceneObject("Lair").Transform;
        lair.Position = new(5, 2);
        figure._Decorations.ReturnAllDecorations(lair);
        // Nothing is worn yet, so no object for flying clothes may be created.
        Assert.Null(Scenes.Find("DressReturns"));

        figure._Decorations.SetDecoration(Piece("hat_cap"));
        figure._Decorations.ReturnAllDecorations(lair);
        // The figure goes while its hat is on the way; the hat lives under DressReturns and has to
        // finish the flight alone. It starts from about the height of the head.
        figure.Object.Destroy();
        var hat = Find("DressReturns").Children.Single();
        Assert.InRange(hat.Transform.Position.Y, 0.8f, 1.3f);

        // The end has two steps: the hat shrinks to nothing near the lair, and only later is its
        // object removed.
        Until(() => hat.Transform.Scale == Vector2.Zero, 3);
        Assert.InRange(Vector2.Distance(hat.Transform.Position, lair.Position), 0, 0.3f);
        Until(() => !hat.IsAlive, 2);
    }

    [WorldFact]
    public void Only_bound_eyes_blink_and_hiding_opens_them()
    {
        var figure = DinoFigure.Make(Rex, 3, null)!;
        // The puppet's clips are stopped, so that a closed eye can only come from the blinking.
        // Before Init none occurs within 5 seconds.
        figure._Puppet.Speed = 0;
        Assert.False(Host.RunUntil(Closed, 5));

        // Init is called with the eyes disabled, and enabling them afterwards starts the blinking.
        figure._Eyes.Enabled = false;
        figure._Eyes.Init(figure);
        figure._Eyes.Enabled = true;
        Until(Closed, 4.1f);
        Until(() => !Closed(), 0.25f);
        // The second blink shows that it repeats, and it leaves the eyes closed at the moment the
        // figure is hidden.
        Until(Closed, 4.1f);
        figure.Object.SetActive(false);
        Assert.False(Closed());

        bool Closed() => !figure._Puppet.IsPartVisible("eye_open");
    }

    [WorldFact]
    public void The_bench_moves_every_level_at_once()
    {
        Scenes.Load("SkeletalAnimTest");
        Host.Run(2);
        Tap("Buttons/Fury 2");
        Host.Step(2);

        // Six puppets are expected, all in the same clip after one tap.
        Assert.Equal(Enumerable.Repeat("fury_2", 6), Scenes.FindAll<Puppet>().Select(puppet => puppet.Clip));
    }

    [WorldFact]
    public void A_dinosaur_of_the_diorama_can_be_carried_off_and_falls_back_home()
    {
        GalleryDiorama.Build(new SceneObject("World"));
        Host.Step(2);
        var rex = Find("Dino2").Get<GalleryDino>()!;

        Host.Drag(Camera.Main!.WorldToScreen(rex._Figure.GripPosition), new(200, 1200), 0.5f);
        Assert.True(rex.Transform.Position.Y > 4);
        // The landing clip marks the end of the fall; only then is the place compared with the
        // patch, in local coordinates.
        Until(() => rex._Figure._Puppet.Clip == "land", 2);
        Assert.True(rex._Patch.Contains(rex.Transform.LocalPosition));
    }

    static DinosaurDecorationSO Piece(string id) => Economy.Named<DinosaurDecorationSO>(id);

    /// <summary>
    /// A place with nothing on it has no sprite, and OfType drops those nulls.
    /// </summary>
    static IEnumerable<string> Worn(DinoFigure figure) =>
        figure._Puppet.Pieces.Select(place => place.Sprite?.Name).OfType<string>();
}
