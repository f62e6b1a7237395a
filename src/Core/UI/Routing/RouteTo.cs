/*
 * Holds shared routes that carry nothing but the dialog name, which Open hands to
 * DialogManager.ShowDialog. None sets Delay or AfterNextHide, so each opens at once; data for a
 * dialog goes through the init argument of the generic Open.
 */
namespace Kroxy.UI;

/// <summary>The dialogs that belong to no feature; the <see cref="DialogRouter"/> connects them.</summary>
public static class RouteTo
{
    // Everywhere
    public static readonly Route Mentor = new("DialogMentor");
    /// <summary>
    /// The string selects the dialog, and the compiler cannot check it. For a delayed variant, a
    /// with expression copies the record and leaves this one unchanged.
    /// </summary>
    public static readonly Route Info = new("DialogInfo");
    public static readonly Route InfoPiggyBank = new("DialogInfo_PiggyBank");
    public static readonly Route Notifications = new("DialogNotifications");
    public static readonly Route Offline = new("DialogOffline");
    public static readonly Route NoInternetConnection = new("DialogNoInternetConnection");
    public static readonly Route SaveCompare = new("DialogSaveCompare");

    // Settings
    public static readonly Route Settings = new("DialogSettings");
    public static readonly Route ConfirmChangeName = new("DialogConfirmChangeName");
    public static readonly Route EnterName = new("DialogEnterName");
    public static readonly Route EnterAge = new("DialogEnterAge");
    public static readonly Route ConfirmChangeAge = new("DialogConfirmChangeAge");
    public static readonly Route ChangeLanguage = new("DialogChangeLanguage");
    public static readonly Route Credits = new("DialogCredits");
    public static readonly Route Privacy = new("DialogPrivacy");
}
