/*
 * Builds a support file from values kept in Preferences and sends it to one player, in two steps.
 * PrepareSave turns the values into named modificators, lists them for a check and enables the
 * send button. SendSave adds the receiver, seals the file and hands it to the console service.
 * m_pFile carries the file from one step to the other; EvSent drops it after a success, so that
 * the next parcel has to be prepared afresh, and keeps it after a failure for another try.
 */
using Kroxy.Wire;
using static Kroxy.Support.SupportWords;

namespace Kroxy.Support;

/// <summary>Sends a player coins, gems, a decoration, a rank, or the name or id of another player.</summary>
public sealed class ParcelPage : SupportPage
{
    public const string Coins = "Console_Coins", Gems = "Console_Gems", RecoverId = "Console_RecoverID",
        Alias = "Console_ChangeAlias", HomeItems = "Console_HomeItems",
        ArenaRank = "Arena_Rank", OverrideArenaRank = "Override_Arena_Rank", Receiver = "user_id";

    public ConsoleStringInput _Receiver = null!;

    /// <summary>Only what has been prepared, and so looked at, can be sent.</summary>
    public Button _SendButton = null!;

    /// <summary>Everything that there is to wear.</summary>
    public DinosaurDecorationsDatabaseSO _Wardrobe = null!;

    cSupportFile? m_pFile;

    public void PrepareSave()
    {
        Log.Info("SendSave");
        // The earlier file goes first, so a refused decoration cannot leave an old parcel ready to
        // be sent.
        m_pFile = null;
        _SendButton.Interactable = false;
        // An empty name skips the check, as a parcel may go without a decoration.
        if (Preferences.GetString(HomeItems) is { Length: > 0 } piece
            && !Array.Exists(_Wardrobe._Containers, slot => slot.HasDecoration(piece)))
        {
            _Info.Say(NoSuchPiece);
            return;
        }
        m_pFile = new() { _Dummy = SupportSender.Stamp() };
        m_pFile._Modificators["CoinsChange"] = $"{Preferences.GetInt(Coins)}";
        m_pFile._Modificators["GemsChange"] = $"{Preferences.GetInt(Gems)}";
        m_pFile._Modificators["RestoreID"] = $"{Preferences.GetInt(RecoverId)}";
        m_pFile._Modificators["ChangeAlias"] = Preferences.GetString(Alias);
        m_pFile._Modificators["DinoHome"] = Preferences.GetString(HomeItems);
        // A stored rank of 0 would not show whether a rank was meant, so the flag decides. Unless
        // it is 1, the file has no ArenaRank entry at all.
        bool hasRank = Preferences.GetInt(OverrideArenaRank) == 1;
        if (hasRank) m_pFile._Modificators["ArenaRank"] = $"{Preferences.GetInt(ArenaRank)}";
        _SendButton.Interactable = true;
        // Read back from the file and not from Preferences, so the list shows what will be sent.
        _Info.List([
            $"Coins: {m_pFile.getStringValue("CoinsChange")}",
            $"Gems: {m_pFile.getStringValue("GemsChange")}",
            $"ID: {m_pFile.getStringValue("RestoreID")}",
            $"ID: {m_pFile.getStringValue("ChangeAlias")}",
            $"Ubranie: {m_pFile.getStringValue("DinoHome")}",
            .. hasRank ? [$"Arena Rank: {m_pFile.getStringValue("ArenaRank")}"] : Array.Empty<string>(),
        ]);
    }

    /// <summary>The receiver stays until the services have the file.</summary>
    public void SendSave()
    {
        if (m_pFile is null) return;
        // The receiver is read only now, so it can be changed after the preparation without
        // building the file again.
        int player = PlayerOf(Preferences.GetString(Receiver));
        if (player < 1)
        {
            _Info.Say(InvalidDinoId);
            return;
        }
        m_pFile._ID = HerokuSessionManager.EncodeDinoID(player);
        // Stays off until the answer comes, so a second press cannot send the same file twice.
        _SendButton.Interactable = false;
        Tell(Roles.Console, "set_support_file", SupportSender.Seal(m_pFile), EvSent);
    }

    /// <summary>Whatever an earlier visit has left must not be sent by mistake.</summary>
    public static void Forget()
    {
        foreach (string key in (string[])[HomeItems, Alias, Receiver]) Preferences.SetString(key, "");
        foreach (string key in (string[])[Coins, Gems, RecoverId, ArenaRank, OverrideArenaRank]) Preferences.SetInt(key, 0);
    }

    protected override void OnCreated() => _SendButton.Interactable = false;

    void EvSent(bool sent)
    {
        _Info.Say(sent ? SendingFinished : NotUpdated);
        _SendButton.Interactable = !sent;
        if (!sent) return;
        m_pFile = null;
        // Only the receiver is cleared. The amounts stay in Preferences, so the same parcel can be
        // prepared for the next player.
        Preferences.SetString(Receiver, "");
        _Receiver.Refresh();
    }
}
