using Kroxy.Wire;

namespace Kroxy.Support;

/// <summary>Wraps up the files that support sends to players.</summary>
static class SupportSender
{
    /// <summary>Makes every file another one, so that none is taken for the last.</summary>
    public static string Stamp()
    {
        string now = DateText.Invariant(Time.Device.Now.AddSeconds(13));
        int coins = Preferences.GetInt(ParcelPage.Coins), gems = Preferences.GetInt(ParcelPage.Gems);
        return SHA1.Hash($"{now}{coins}{gems}{Preferences.GetInt(ParcelPage.ArenaRank)}");
    }

    /// <summary>A whole park in place of the player's.</summary>
    public static cSupportFile Park(string dinoId, string save, string? dress = null) =>
        new() { _Dummy = Stamp(), _ID = dinoId, _NewSaveFile = save, _NewDressFile = dress };

    /// <summary>Another name for the player, who keeps the park.</summary>
    public static cSupportFile Name(string dinoId, string alias) =>
        new() { _Dummy = Stamp(), _ID = dinoId, _Modificators = { ["ChangeAlias"] = alias } };

    /// <summary>The message "set_support_file" for the player whom the file names.</summary>
    public static SupportParcel Seal(cSupportFile file)
    {
        string sealedFile = CloudText.Pack(Json.Write(file));
        return new(file._ID ?? "", sealedFile, SHA1.Hash(sealedFile), file.getIntValue("RestoreID"),
            HasPark: file._NewSaveFile is not null);
    }
}
