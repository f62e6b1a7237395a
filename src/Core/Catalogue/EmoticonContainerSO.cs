namespace Kroxy.Catalogue;

/// <summary>A small moving picture to send to the opponent in a battle.</summary>
public sealed class EmoticonSO : Asset
{
    /// <summary>Saves store it, and it is what travels to the opponent.</summary>
    public int _ID;

    public int _PriceGems;
    public int _UnlockXP;
    public CurrencyVariable _XPNo = null!;
    public EmoticonAnimationSO _AnimationFrames = null!;

    public bool Purchased { get => field || _PriceGems == 0; set; }
    public bool Unlocked => _XPNo.IsAvailable(_UnlockXP);
    public Sprite Sprite => _AnimationFrames._Frames[0];

    /// <summary>False, with a way to the shop, if the gems are short. Nobody pays twice.</summary>
    public bool TryBuy()
    {
        if (Purchased || !new Price(Gems: _PriceGems).TryPay()) return false;
        Purchased = true;
        SaveGame.File.m_vEmoticonsUnlocked.Add(_ID);
        SaveGame.Save();
        return true;
    }
}

/// <summary>The frames of an emoticon; the first is its still picture.</summary>
public sealed class EmoticonAnimationSO : Asset
{
    public float _TimeToNextFrame = 0.1f;
    public int _NumLoops = 1;
    public Sprite[] _Frames = [];
}

/// <summary>All emoticons, in the order in which they are shown.</summary>
public sealed class EmoticonContainerSO : Asset
{
    public EmoticonSO[] _Emoticons = [];

    public EmoticonSO? GetEmoticon(int id) => Array.Find(_Emoticons, emoticon => emoticon._ID == id);

    /// <summary>Marks those as bought that this save has paid for, and no others.</summary>
    public void Init(SaveFile save)
    {
        foreach (var emoticon in _Emoticons) emoticon.Purchased = save.m_vEmoticonsUnlocked.Contains(emoticon._ID);
    }

    /// <summary>What the live save has in a bar of so many places. The first emoticon stands in for an unknown one.</summary>
    public EmoticonSO[] GetBar(int places)
    {
        var ids = SaveGame.File.m_vEmoticonsSelectedID;
        while (ids.Count < places) ids.Add(ids.Count);
        return [.. ids.Take(places).Select(id => GetEmoticon(id) ?? _Emoticons[0])];
    }
}
