namespace Kroxy.Dinos;

/// <summary>One of the player's dinosaurs in its own colours and clothes: in the camp, at a party, on a card.</summary>
public sealed class DinoGuest : Component
{
    public DinoPortrait _Portrait = null!;
    public GameplaySO _Gameplay = null!;

    /// <summary>Surrounds a special dinosaur.</summary>
    public Template? _FxEpickDino;

    public DinoFigure? Figure => _Portrait.Figure is { IsAlive: true } figure ? figure : null;

    public void Show(DinosaurSO species, SaveFile.cZooDino record)
    {
        _Portrait.Show(species, record._Level);
        if (Figure is not { } figure) return;
        figure.IsSpecial = record._Special;
        if (record._Special) _FxEpickDino?.Instantiate(figure.Object);
        if (SaveGame.IsSaveExists) figure._Decorations.Dress(SaveGame.DressRoomFile, record._GUID ?? "", _Gameplay);
        if (species.GetDinoBoostTimeLeft(record) > 0) WearBoost();
    }

    public void WearBoost() => Figure?._Decorations.InitBoostDecotation(Figure._Species._BoostEyeDecoration);

    public void Clear()
    {
        Destroy(Figure?.Object);
        _Portrait._Shadow?.Object.SetActive(false);
    }

    /// <summary>Plays a clip, and idles if it ends.</summary>
    public void Act(string clip)
    {
        Figure?._Puppet.Speed = 1;
        Figure?._Puppet.PlayOnce(clip);
    }

    /// <summary>Holds a moment of a clip: for whatever keeps the time itself.</summary>
    public void Pose(string clip, float phase)
    {
        if (Figure?._Puppet is not { } puppet) return;
        puppet.Keep(clip);
        (puppet.Speed, puppet.NormalizedTime) = (0, phase);
    }
}
