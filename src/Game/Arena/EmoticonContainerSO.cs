namespace Kroxy.Arena;

/// <summary>A small picture to send to the opponent in a battle.</summary>
public sealed class EmoticonSO : Asset
{
    public int _ID;
    public int _PriceGems;
    public int _UnlockXP;

    public bool Purchased { get => field || _PriceGems == 0; set; }
}

/// <summary>All emoticons, in the order in which they are shown.</summary>
public sealed class EmoticonContainerSO : Asset
{
    public EmoticonSO[] _Emoticons = [];

    /// <summary>Marks those as bought that this save has paid for, and no others.</summary>
    public void Init(SaveFile save)
    {
        foreach (var emoticon in _Emoticons) emoticon.Purchased = save.m_vEmoticonsUnlocked.Contains(emoticon._ID);
    }
}
