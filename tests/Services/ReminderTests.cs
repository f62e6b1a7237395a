/*
 * Checks which reminders are booked when the game is paused, when they appear and what the return
 * clears, and which addresses the game hands to the device. The constructor puts a QuietDevice in
 * place that records notices and opened addresses instead of showing them. Reach then brings about
 * the conditions for booking, and App.Pause starts or ends the time away.
 */
namespace Kroxy.Tests.Services;

/// <summary>Reminders for a minimised game, and the pages that it opens outside itself.</summary>
public sealed class ReminderTests : OnlineTest
{
    readonly QuietDevice m_pDevice = new();

    public ReminderTests()
    {
        // The device is replaced before Boot, so that nothing in the starting game reaches the
        // real one.
        Device.Current = m_pDevice;
        Boot();
        SaveGame.File._TicketBoothLevel = 1;
    }

    /// <summary>
    /// Each row withholds exactly one of the three conditions, so a booking would show that this
    /// one is not checked.
    /// </summary>
    [WorldTheory]
    [InlineData(false, true, true)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    public void Nothing_is_booked_before_consent_the_park_and_the_booths_tutorial(bool consent, bool park, bool tutorial)
    {
        Reach(consent, park, tutorial);
        App.Pause(true);
        Assert.Empty(ReminderTray.Booked);
    }

    [WorldFact]
    public void Minimising_books_in_order_each_appears_once_and_the_return_drops_the_rest()
    {
        Reach(consent: true, park: true, tutorial: true);
        new SceneObject("EventReminders").Add<EventReminders>();
        MultiDigServer.RaceTimer = new() { _ActiveTime = 7200 };
        MultiDigServer.TournametTimer = new() { _ActiveTime = 1800 };
        App.Pause(true);
        Assert.Equal("1 Park,2 ROE,3 Park,4 Park,5 Park,6 Park",
            string.Join(",", ReminderTray.Booked.Select(one => $"{one.Number} {one.Channel}")));
        Assert.DoesNotContain(ReminderTray.Booked, reminder => (reminder.Title + reminder.Body).Contains('<'));

        Host.Step();
        Assert.Empty(m_pDevice.Notices);
        // The test clock moves on by 1800 seconds. Three steps follow, and Assert.Single would
        // fail if a later step showed the same notice again.
        Time.Device.Advance(TimeSpan.FromMinutes(30));
        Host.Step(3);
        Assert.Equal("The ticket booth has closed", Assert.Single(m_pDevice.Notices).Title);

        App.Pause(false);
        Assert.Empty(ReminderTray.Booked);
        // The numbering is back at 1, the number that the first booking had above.
        Assert.Equal(1, NotificationsManager.NotificationId);
    }

    [WorldFact]
    public void Only_web_pages_are_opened_and_a_mail_cannot_gain_a_recipient()
    {
        Device.OpenAddress("file:///bin/sh");
        // The "&" and "=" become %26 and %3D and thus stay inside the body instead of starting a
        // bcc field. Assert.Single also shows that the file address was not opened.
        Device.SendMail("Help", "Hi&bcc=x@y.z");
        Assert.EndsWith("?subject=Help&body=Hi%26bcc%3Dx%40y.z", Assert.Single(m_pDevice.Opened).AbsoluteUri);
    }

    [WorldFact]
    public void Without_a_store_the_games_own_page_opens()
    {
        Device.OpenStorePage();
        Assert.True(File.Exists(Assert.Single(m_pDevice.Opened).LocalPath));
    }

    /// <summary>
    /// Consent is written either way, while the park and the tutorial are events that are raised or
    /// left out.
    /// </summary>
    static void Reach(bool consent, bool park, bool tutorial)
    {
        NotificationsManager.singleton.IsEnabled = consent;
        if (park) KroxyParkManager.EventInitCompleted.FastInvoke(new());
        if (tutorial) Shared.Tutorials[KroxyTutorialSO.eTutorialID.TicketBooth].EvTutorialCompleted();
    }
}
