namespace Kroxy.DigSite;

/// <summary>
/// Something that the dig site buries for a player who has come far enough. Finding it opens what it stands for.
/// </summary>
public class KroxyTutorial_DigSiteCollectable : KroxyTutorialSO
{
    // The find has begun its leap by the time that the mentor stops the clock.
    static readonly Vector2 LitSize = new(150), Leap = new(0, 50);

    public static QelEvent<KroxyTutorial_DigSiteCollectable> EventCollectableCompleted;

    public int _NumGamesToActivate, _NumXPToActivate;
    public CurrencyVariable _XPNo = null!;
    public TrashSO _Collectable = null!;

    /// <summary>What the mentor says about the find, if anything.</summary>
    [LocalizationID] public string? _MentorDigSiteTextID;

    /// <summary>After the find there is no digging again, only the way home.</summary>
    public bool _ForceReturnToPark;

    public bool IsCollectableCollected => SaveGame.File.CollectableGet(_Collectable._ID) > 0;

    protected override bool HasAllReqirements() =>
        SaveGame.File._GamesNoCounter >= _NumGamesToActivate && _XPNo.IsAvailable(_NumXPToActivate);

    /// <summary>A game that was closed after the find goes on from there.</summary>
    protected sealed override IEnumerator<Wait> Steps()
    {
        if (!IsCollectableCollected)
        {
            yield return Wait.For(Find());
            EventCollectableCompleted.FastInvoke(this);
        }
        yield return Wait.For(Use());
    }

    /// <summary>What comes of the find, to the end of the tutorial.</summary>
    protected virtual IEnumerator<Wait> Use()
    {
        EvTutorialCompleted();
        yield break;
    }

    /// <summary>Until the thing is dug up and the mentor begins to speak of it.</summary>
    IEnumerator<Wait> Find()
    {
        var junk = KroxyDigSiteObject_Junk.EventItemCollected.Next(found => found.TrashData == _Collectable);
        var egg = KroxyDigSiteObject_Egg.EventEggCollected.Next(found => found._Collectable == _Collectable);
        yield return junk.Or(egg);

        // An egg goes into the bag, not among the finds; without this a restart would forget that it was found.
        if (!IsCollectableCollected) SaveGame.File._Trashe.Add(_Collectable._ID, 1);
        SaveGame.Save();
        if (string.IsNullOrEmpty(_MentorDigSiteTextID)) yield break;
        var thing = junk.IsGiven ? junk.Value._Image.Object : egg.Value._Image.Object;
        DialogManager.ShowMentor(_MentorDigSiteTextID, Rect.Around(Screen.PointOf(thing) + Leap, LitSize));
    }
}
