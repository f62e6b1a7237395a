namespace Kroxy.Services;

/// <summary>A computer that only notes what it was asked to do.</summary>
public sealed class QuietDevice : IDevice
{
    public string Region { get; set; } = "US";
    public bool CanNotify { get; set; } = true;
    public List<Uri> Opened { get; } = [];
    public List<(string Title, string Body)> Notices { get; } = [];

    public void Open(Uri address) => Opened.Add(address);
    public void Notify(string title, string body) => Notices.Add((title, body));
}
