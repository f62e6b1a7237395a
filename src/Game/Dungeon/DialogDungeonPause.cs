namespace Kroxy.Dungeon;

/// <summary>What the crate holds so far. The mine goes on behind it.</summary>
public sealed class DialogDungeonPause : DialogMineHaul
{
    public void EvBtnResumePressed()
    {
        HideDialog();
        Dig?._Finds._Crate.Remind();
    }

    public override void CloseDialog() => EvBtnResumePressed();
}
