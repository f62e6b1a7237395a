namespace Kroxy.Superminer;

/// <summary>Lets one view of the miner stand, walk or swing his pick, as he does.</summary>
public sealed class SuperminerGait : Component
{
    public SuperminerPlayerMiner _Miner = null!;
    public Puppet _Puppet = null!;
    public string _Stand = "", _Walk = "", _Dig = "";
    public AudioClip[] _SfxBlows = [];

    protected override void OnShown() => _Puppet.Happened += EvHappened;
    protected override void OnHidden() => _Puppet.Happened -= EvHappened;

    protected override void Tick() => _Puppet.Keep(_Miner.IsMoving ? _Walk : _Miner.IsAtWork ? _Dig : _Stand);

    void EvHappened(string moment)
    {
        if (moment == "impact") KroxySfxManager.PlayOnceSfx(Dice.Pick(_SfxBlows));
    }
}
