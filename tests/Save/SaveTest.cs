namespace Kroxy.Tests.Save;

/// <summary>The base of tests about saves: a park to begin with, and the save holder started on it.</summary>
public abstract class SaveTest : WorldTest
{
    protected const string Raptor = "Dino5";

    protected SaveTest() => Scenes.Register("Saving", Saving.AddTo);

    /// <summary>A game in progress, with one open cage of raptors.</summary>
    protected static SaveFile Park(int coins = 500, params int[] levels)
    {
        var save = new SaveFile { _CoinsNo = coins, _TutorialCompleted = ["Intro"] };
        var cage = save._Cages[Raptor] = new() { _DinoID = Raptor, _Ready = true };
        foreach (int level in levels) cage.CreateDino(Raptor, level);
        return save;
    }

    /// <summary>Starts the save holder anew, on this save or on what is stored, as if a park came up on it.</summary>
    protected void Start(SaveFile? save = null)
    {
        if (save is not null) LocalSave.WriteSave(Json.Write(save));
        Scenes.Replace("Saving");
        Host.Step(2);
        KroxyParkManager.EventInitCompleted.FastInvoke(null!);
    }
}
