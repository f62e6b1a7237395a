/*
 * Turns the entries of wear.json into templates of dressed dinosaur figures and describes how a
 * fighter moves in the arena. Register makes one template for each name under "fits"; Build reads
 * species and level from that name, adds puppet and eyes, and has Place fit one piece for each
 * clothing slot. Species.Finish refers to these templates by path and uses ArenaMoves for every
 * species.
 */
using System.Text.Json;

namespace Kroxy.Content;

/// <summary>The <see cref="DinoFigure"/> of every level of every species, its clothes fitted by wear.json.</summary>
public static class Figures
{
    static readonly JsonElement Wear = JsonElement.Parse(ContentFiles.ReadText("wear.json")!);

    /// <summary>A fighter's moves: it stands easy until it is "Ready", and returns to its stance after every trigger.</summary>
    public static AnimatorController ArenaMoves { get; } = DescribeArenaMoves();

    public static void Register()
    {
        // A picture without an entry here gets no figure, even if species.json lists the level.
        foreach (string picture in Wear.GetProperty("fits").EnumerateObject().Select(fit => fit.Name))
            Resources.Register("Figures", new Template<DinoFigure>(picture, top => Build(top, picture)));
        Economy.Finish<DinosaurDecorationSO>(piece => piece._Hangs = Hangs(piece._ID));
    }

    static void Build(SceneObject top, string picture)
    {
        // The name "dino5_3" means species Dino5 at level 3. The names are in lower case, so the
        // enum is parsed without regard to case.
        string[] speciesAndLevel = picture.Split('_');
        var figure = top.Add<DinoFigure>();
        figure._Species = Shared.Gameplay.GetDino(Enum.Parse<eDinoID>(speciesAndLevel[0], ignoreCase: true))!;
        figure._Level = int.Parse(speciesAndLevel[1]);
        figure._Group = top.Add<Group>();
        // Measures is read only after species and level are set; keep that order.
        var looks = figure.Measures;
        figure._Puppet = top.Add(new Puppet { Figure = looks._SpritePath, Motion = looks._Family, DefaultClip = "idle" });
        figure._Eyes = top.Add(new KroxyDinoEyes { _Root = figure._Puppet, _Eyes = ["eye_open"] });

        // In the order in which they cover each other: a scarf over an outfit, a hat over glasses.
        figure._Decorations = top.Add(new DinosaurDecorations
        {
            _Puppet = figure._Puppet,
            _DecorationsTorso = [Place(figure._Puppet, picture, "outfit")],
            _DecorationsLegs = [Place(figure._Puppet, picture, "neck", replaces: "award")],
            _DecorationsTail = [Place(figure._Puppet, picture, "tail")],
            _DecorationsEyes = [Place(figure._Puppet, picture, "glasses")],
            _DecorationsHead = [Place(figure._Puppet, picture, "hat", replaces: "eggshell")],
        });
    }

    /// <summary>The table counts y downward and turns clockwise, as the pictures do.</summary>
    static PuppetPiece Place(Puppet puppet, string picture, string slot, string? replaces = null)
    {
        // A missing slot makes GetProperty throw, so each picture needs an entry for all five
        // slots, even if no piece suits it.
        var fits = Wear.GetProperty("fits").GetProperty(picture);
        var fit = fits.GetProperty(slot);
        // The rig is an index into the list of rigs, which pictures can share. The second of the
        // parts may be null in the table, which leaves After null.
        var parts = Wear.GetProperty("rigs")[fits.GetProperty("rig").GetInt32()].GetProperty(slot);
        // A fit lists x, y, scale and turn: [0.2, 0.5, 1, 30] becomes position (0.2, -0.5), scale
        // 1 and rotation -30.
        var place = new PuppetPiece
        {
            Name = slot,
            Part = parts[0].GetString()!,
            After = parts[1].GetString(),
            Replaces = replaces,
            Position = new(fit[0].GetSingle(), -fit[1].GetSingle()),
            Scale = fit[2].GetSingle(),
            Rotation = -fit[3].GetSingle(),
        };
        // Pieces join the puppet in the order of the calls to Place, so reordering the slots in
        // Build changes what covers what.
        puppet.Pieces.Add(place);
        return place;
    }

    /// <summary>
    /// Only the presence of "hangs" counts, not its value; an unknown id gives false.
    /// </summary>
    static bool Hangs(string id) =>
        Wear.GetProperty("pieces").TryGetProperty(id, out var piece) && piece.TryGetProperty("hangs", out _);

    static AnimatorController DescribeArenaMoves()
    {
        // Every trigger ends in Wait, which leads on to Idle when "Ready" is off. A fighter hit
        // while at ease therefore settles back into Idle.
        var moves = new AnimatorController()
            .State("Idle", "idle").State("Ready", "ready").State("Wait", "wait")
            .Go("Idle", "Ready", When.On("Ready")).Go("Ready", "Wait", When.Ended).Go("Wait", "Idle", When.Off("Ready"))
            .Once("DinoAttackWait", "ready", then: "Wait")
            .Once("DinoAttack", "attack", then: "Wait")
            .Once("TookDamage", "hit", then: "Wait")
            .Once("TookDamage_UP", "hit_from_above", then: "Wait");
        // Adds a fury and a miss for each n, so n = 2 ties DinoAttackFuria2 to fury_2 and
        // DinoAttackMiss2 to miss_2.
        for (int n = 1; n <= 3; n++)
            moves.Once($"DinoAttackFuria{n}", $"fury_{n}", then: "Wait").Once($"DinoAttackMiss{n}", $"miss_{n}", then: "Wait");
        return moves;
    }
}
