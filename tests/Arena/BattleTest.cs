namespace Kroxy.Tests.Arena;

/// <summary>The base of tests that go straight into the first arena, with a park of the cages that they give it.</summary>
public abstract class BattleTest : ParkTest
{
    protected const eDinoID Raptor = eDinoID.Dino5, Rex = eDinoID.Dino2, Horned = eDinoID.Dino1;

    protected SamplePark Sample => field ??= new(xp: 10, coins: 0, gems: 0) { Save = { _ArenaTutorialShowed = true } };

    protected static ArenaManager Arena => ArenaManager.singleton;
    protected static ArenaDinosManager_Player Player => Arena._PlayerDinosManager;
    protected static BattleSide Enemy => Arena._EnemyAIDinosManager;
    protected static ArenaAttackUIMarker Marker => Player._AttackUI._Marker;

    /// <summary>A cage whose first two dinosaurs are the saved team.</summary>
    protected void Team(eDinoID id, params int[] levels)
    {
        Sample.Cage(id, levels);
        Sample.Save._ArenaSelectedPlayerDinosID =
            [new(-1, 0, false), .. levels.Take(2).Select(level => new SaveFile.ArenaDinoData((int)id, level - 1, false))];
    }

    /// <summary>The computer's two, whatever the seed.</summary>
    protected static void Opponents(eDinoID id, int level) => ArenaContent.Arenas._Items[0]._EnemyDinos =
        [.. Enumerable.Repeat<ArenaBattleSettings.EnemyDinoSettings>(
            new() { _Dino = Shared.Gameplay.GetDino(id)!, _Level = level }, count: 3)];

    protected void EnterArena()
    {
        Sample.Store();
        Opening.Scene(Place.Arena.SceneName);
        Host.Run(3);
    }

    protected void StartBattle()
    {
        Tap("ButtonStart");
        Until(() => Marker.IsMoving);
    }

    /// <summary>Presses a button as soon as the marker has reached a place of the bar.</summary>
    protected void TapAt(float pathPos, string button = "ButtonHit")
    {
        Until(() => Marker.IsMoving && Marker.CurrentPathPos >= pathPos);
        Tap(button);
    }

    /// <summary>Plays on with a plain hit on every line.</summary>
    protected void FightUntil(Func<bool> condition, float seconds = 60) => Until(() =>
    {
        if (Marker.CurrentPathPos > 0.5f) Player.Tap(default);
        return condition();
    }, seconds);

    protected int TimesHeard(string sound) =>
        Sounds.Started.Count(voice => voice.Clip.Name.EndsWith(sound, StringComparison.Ordinal));
}
