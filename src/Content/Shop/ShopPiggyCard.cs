/*
 * Builds the piggy bank's card and the component that runs it. AddTo creates the component with
 * its counters, pictures and text IDs first, because the jar and the bonus fields read their
 * sprites from it. After that it stores each label, panel and button back in the component, which
 * can then change them as the savings grow. Buying involves two objects: the shop gets the press
 * to break the bank, and the component gets it too.
 */
namespace Kroxy.Content;

/// <summary>The glass pig on its pink card.</summary>
static class ShopPiggyCard
{
    const float TextLeft = 226;

    public static DialogIAPShop_PiggyBank AddTo(SceneObject list, DialogIAPShop shop)
    {
        var card = list.AddCard("PiggyBank", Cards.Width(), 272, Color.Rgb(0xffdde6));
        // The five fillings are offers;piggy_jar_0 to offers;piggy_jar_4, in that order. The bonus
        // item is read from a QelInAppGameSpecific that is filled just for this and not kept.
        var piggy = card.Add(new DialogIAPShop_PiggyBank
        {
            _PiggyUnlocked = Shared.PiggyUnlocked, _PiggyNo = Shared.Piggy,
            _PiggyBankDestroyedCounter = Shared.PiggyBankDestroyedCounter,
            _UnlockItem = Economy.Fill(new QelInAppGameSpecific())._PiggyBankBonusItem,
            _DescriptionItem = Shared.Gameplay._PiggyBankUnlockItem,
            _Fillings = [.. Enumerable.Range(0, 5).Select(step => (Sprite)$"offers;piggy_jar_{step}")],
            _Sfx = "sfx/currency/piggy_break",
            _LIDInfoNumItems = "ID_PIGGY_INFO_FINDS", _LIDInfoNumDestroyed = "ID_PIGGY_INFO_LEVEL",
            _LIDInfoMax = "ID_PIGGY_INFO_FULL", _LIDPigLevel = "ID_PIGGY_LEVEL", _LIDPigBonusLevelText = "ID_PIGGY_BONUS_LEVEL",
            _LIDPigNumItemsBonusPercentText = "ID_PIGGY_BONUS_FINDS",
        });
        // Needs _Fillings, so it cannot move above the creation of the component.
        AddJar(card, piggy);
        card.AddLabel("Name", "ID_PIGGY_NAME", Styles.Body, TextAlign.Left).Box(TextLeft, 26, 300, 42);
        card.AddPictureButton("ButtonInfo", "icons;info", piggy.EvBtnInfoPressed).Sized(56).At(Anchor.TopRight, -50, -50);
        (piggy._PigBonusGemsText, piggy._PigBonusLevelText) =
            AddBonus(card, "ButtonLevelBonus", "icons;piggy_1_cracked", TextLeft, piggy.EvBtnInfoNumDestroyedPressed);
        (piggy._PigNumItemsBonusGemsText, piggy._PigNumItemsBonusPercentText) =
            AddBonus(card, "ButtonFindsBonus", piggy._UnlockItem.Sprite, TextLeft + 176, piggy.EvBtnInfoNumItemsPressed);
        // The field is called _NumCoins, but the amount stands beside a gem.
        card.AddAmount("Content", "icons;gem", out piggy._NumCoins, size: 36).Pin(Anchor.BottomLeft, TextLeft - 6, 42);

        // The piggy bank must be in the catalogue: ListPrice looks it up with First, which throws
        // when nothing matches.
        var price = ShopContent.ListPrice(QelInAppGameSpecific.PiggyBank);
        piggy._Button = ShopOfferCards.AddBuyButton(card, "ButtonBuy", Hue.Yellow, price, shop.EvButtonDestroyPiggyBankPressed)
            .Calls(piggy.EvButtonPressed).Wide(210);
        piggy._Price = piggy._Button.Label;
        // Both reasons take the same spot and neither is hidden here, so it is up to the component
        // which of them is seen.
        piggy._StateNotAvailableTooLowGems = AddReason(card, "TooLow", "ID_PIGGY_TOO_LOW");
        piggy._StateSoldOut = AddReason(card, "SoldOut", "ID_SHOP_SOLD_OUT");
        return piggy;
    }

    /// <summary>In the place of the button.</summary>
    static SceneObject AddReason(SceneObject card, string name, Words words)
    {
        var panel = card.AddPanel(name, "ui;inset").Sized(226, 96).Pin(Anchor.BottomRight, -18, 16);
        panel.AddParagraph("Label", words, Styles.Note with { LineHeight = 1.05f }).Fill(18);
        return panel;
    }

    static void AddJar(SceneObject card, DialogIAPShop_PiggyBank piggy)
    {
        // Starts with the first filling. All five are also handed over as spares, the first one
        // included.
        piggy._Jar = card.AddIcon("Jar", piggy._Fillings[0], 206).At(Anchor.Left, 118, 18);
        piggy._Jar.Spares.AddRange(piggy._Fillings);
        piggy._ResourcesSpawnPowsition = piggy._Jar.Transform;
        var level = card.AddPicture("Level", "ui;plate").Sized(176, 60).At(Anchor.BottomLeft, 118, 52);
        level.SliceScale = 0.85f;
        piggy._PigLevelText = level.Object.AddLabel("Value", Words.None, Styles.Caption with { Size = 24 }).Fill(18, 8, 18, 10);
        // The root is kept rather than the picture, so that the burst and its label come and go
        // together.
        piggy._PiggyMaxRoot = card.AddPicture("Max", "ui;burst_max").At(Anchor.TopLeft, 56, -54).Turned(12).Object;
        piggy._PiggyMaxRoot.AddLabel("Label", "ID_INFO_MAX", Styles.Outlined with { Size = 26 }).Fill(20);
    }

    /// <summary>A bonus explains itself when it is tapped.</summary>
    static (Text Gems, Text Reason) AddBonus(SceneObject card, string name, Sprite icon, float left, Action pressed)
    {
        // A field is 172 wide and the second starts 176 further right, which leaves 4 between
        // them: 226 to 398, then 402 to 574.
        var bonus = card.Add(name).Box(left, 78, 172, 72).Add<HitArea>().Object;
        var face = bonus.AddIcon("Icon", icon, 58).At(Anchor.Left, 26, 0);
        bonus.Add(new Button { Face = face }).Calls(pressed);
        // The pair comes back as gems first, reason second, and AddTo unpacks it by position. Each
        // text starts at 62 and is 110 wide, which uses up the 172 of the field.
        return (bonus.AddLabel("Gems", Words.None, Styles.Gain, TextAlign.Left).Box(62, 2, 110, 36),
            bonus.AddLabel("Reason", Words.None, Styles.Note with { Size = 22 }, TextAlign.Left).Box(62, 38, 110, 28));
    }
}
