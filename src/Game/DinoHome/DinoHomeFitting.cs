namespace Kroxy.DinoHome;

/// <summary>
/// Tries clothes on the dinosaur on the stage. What it puts on leaves the stock, and a piece that takes its count below zero is
/// not paid for: it is bought, or it comes off again. Everything else is stored at once.
/// </summary>
public sealed class DinoHomeFitting : Component
{
    public static QelEvent<DinosaurDecorationSO> EventDecorationSelected, EventDecorationUnselected;
    /// <summary>What the dinosaur wears or what lies in stock may be different now.</summary>
    public static QelEvent EventChanged;

    public AudioClip? _SfxOn, _SfxOff;

    DinoHomeItem_Dino? m_pDino;
    /// <summary>The piece tried on last, and the one that it replaced, which comes back if this is not bought.</summary>
    DinosaurDecorationSO? m_pSelectedDecoration, m_pPrevDecoration;

    static DressRoomSaveFile Stock => SaveGame.DressRoomFile;

    bool IsUnpaid => m_pSelectedDecoration is { } tried && Count(tried) < 0;

    public static int Count(DinosaurDecorationSO decoration) => Stock.NumAvailableItems(decoration._ID);

    public static Price PriceOf(DinosaurDecorationSO decoration) => new(decoration._PriceCoins, decoration._PriceGems);

    /// <summary>Turns to another dinosaur; the one that leaves takes nothing unpaid with it.</summary>
    public void Begin(DinoHomeItem_Dino dino)
    {
        Revert();
        (m_pDino, m_pSelectedDecoration, m_pPrevDecoration) = (dino, null, null);
        EventChanged.FastInvoke();
    }

    protected override void OnCreated()
    {
        DinoHomeMenuSelector_DecorationBtn.EventSelectedDecoration.Listen(this, EvSelectedDecoration);
        DinoHomeMenuSelector_DecorationBtn.EventUnselectedDecoration.Listen(this, EvUnselectedDecoration);
        DinoHomeDlg_BuyDecoration.EventButtonClosePressed.Listen(this, _ => Revert());
        DinoHomeDlg_BuyDecoration.EventButtonButtonBuyPressed.Listen(this, EvDialogBuyDecorationButtonBuyPressed);
        DinoHomeMenu_MainMenu.EventButtonBackToParkPressed.Listen(this, EvBtnBackToParkPressed);
    }

    void EvSelectedDecoration(DinoHomeMenuSelector_DecorationBtn button)
    {
        if (m_pDino is null) return;
        SelectDecoration(m_pDino, button.SelectedDecoration);
        Store();
        KroxySfxManager.PlayOnceSfx(_SfxOn);
        m_pDino.ShowOff(button.SelectedDecoration);
        EventDecorationSelected.FastInvoke(button.SelectedDecoration);
    }

    void EvUnselectedDecoration(DinoHomeMenuSelector_DecorationBtn button)
    {
        if (m_pDino is null) return;
        if (Count(button.SelectedDecoration) < 0) TakeBackUnpaid();
        else TakeOff(button.SelectedDecoration);
        Store();
        KroxySfxManager.PlayOnceSfx(_SfxOff);
        m_pDino.PuffAway(button.SelectedDecoration);
        EventDecorationUnselected.FastInvoke(button.SelectedDecoration);
    }

    void SelectDecoration(DinoHomeItem_Dino dino, DinosaurDecorationSO decoration)
    {
        TakeBackUnpaid();
        m_pPrevDecoration = dino.GetDecoration(decoration._Type);
        if (m_pPrevDecoration is not null) TakeOff(m_pPrevDecoration);
        m_pSelectedDecoration = decoration;
        PutOn(decoration);
    }

    void Revert()
    {
        if (m_pDino is null) return;
        TakeBackUnpaid();
        Store();
    }

    void EvDialogBuyDecorationButtonBuyPressed(DinosaurDecorationSO decoration)
    {
        if (decoration != m_pSelectedDecoration || !PriceOf(decoration).TryPay()) return;
        Stock.IncDecorationItem(decoration._ID);
        MiniAchievementsSO.Count(MiniAchievementSO.eTaskType.BuyDecorations);
        Store();
        SaveGame.Save();
        m_pDino!.Celebrate(decoration);
    }

    void EvBtnBackToParkPressed()
    {
        Revert();
        SaveGame.Save();
    }

    void TakeBackUnpaid()
    {
        if (!IsUnpaid) return;
        TakeOff(m_pSelectedDecoration!);
        if (m_pPrevDecoration is not null) PutOn(m_pPrevDecoration);
        (m_pSelectedDecoration, m_pPrevDecoration) = (null, null);
    }

    void PutOn(DinosaurDecorationSO decoration)
    {
        Stock.DecDecorationItem(decoration._ID);
        m_pDino!.SetDecoration(decoration);
    }

    void TakeOff(DinosaurDecorationSO decoration)
    {
        m_pDino!.RemoveDecoration(decoration);
        Stock.IncDecorationItem(decoration._ID);
    }

    /// <summary>While a piece is tried on, what was worn stays stored: a game that ends now has taken nothing off.</summary>
    void Store()
    {
        m_pDino!.SaveDecorations();
        if (!IsUnpaid) SaveGame.SaveDressRoom();
        EventChanged.FastInvoke();
    }
}
