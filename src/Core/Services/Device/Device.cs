using System.Runtime.InteropServices;
using System.Web;

namespace Kroxy.Services;

/// <summary>The browser, the mail program, the store and the file manager, as far as the game needs them.</summary>
public static class Device
{
    /// <summary>The program sets the real computer; tests and scripted visits keep one that opens nothing.</summary>
    public static IDevice Current { get; set; } = new QuietDevice();

    /// <inheritdoc cref="IDevice.Region"/>
    public static string Region => Current.Region;

    /// <summary>"Linux", "Windows" or "macOS".</summary>
    public static string System => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    /// <summary>The system's version, such as "6.12".</summary>
    public static string SystemVersion => Environment.OSVersion.Version.ToString(2);

    /// <summary>What kind of computer this is, for error reports.</summary>
    public static string Model => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <summary>Opens a web page. Any other kind of address could start a program, and is refused.</summary>
    public static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "https" or "http") Current.Open(page);
        else Log.Warning($"Device -> \"{address}\" is not a web page.");
    }

    /// <summary>A game that is in no store shows a page of its own.</summary>
    public static void OpenStorePage()
    {
        if (Backend.Deployment.HasStoreLink) OpenAddress(Backend.Deployment.StoreLink);
        else Current.Open(new Uri(ContentFiles.PathOf("About.html")));
    }

    /// <summary>Opens a draft, which the player sends. Without a support address the player also says to whom.</summary>
    public static void SendMail(string subject, string body)
    {
        string draft = $"subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
        Current.Open(new Uri($"mailto:{Backend.Deployment.SupportMail}?{draft}"));
    }

    /// <summary>Tells the player that no program took an address, and leaves it on the clipboard for them.</summary>
    public static void CouldNotOpen(Uri address)
    {
        bool isMail = address.Scheme == Uri.UriSchemeMailto;
        var draft = HttpUtility.ParseQueryString(address.Query);
        Clipboard.Text = isMail ? $"{Backend.Deployment.SupportMail}\n{draft["subject"]}\n\n{draft["body"]}".Trim()
            : address.IsFile ? address.LocalPath
            : address.AbsoluteUri;
        var texts = LocalizationManager.singleton;
        string advice = isMail ? texts.GetText("ID_CANNOT_OPEN_MAIL") : texts.GetText("ID_CANNOT_OPEN_PAGE");
        NativeAlert.ShowAlert(texts.GetText("ID_CANNOT_OPEN"), advice, texts.GetText("ID_OK"));
    }

    /// <summary>Opens the folder with the file, from where it can be dragged anywhere.</summary>
    public static void Share(string file) => Current.Open(new Uri(Path.GetDirectoryName(Path.GetFullPath(file))!));
}
