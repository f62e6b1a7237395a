/*
 * Plays clips through one `AudioSource` and checks the outcome on the voices that the recording
 * device, `Speakers`, holds. `Host.Run` lets time pass for the sounds, so lengths, pauses and
 * fades are tested without anything being heard.
 */
namespace Kroxy.Tests.Engine;

/// <summary>Clips, sources and mixers, heard through a recording device.</summary>
public sealed class SoundTests : WorldTest
{
    readonly AudioSource m_pSource = new SceneObject("Source").Add<AudioSource>();

    [WorldTheory]
    [InlineData("sfx/ui/button", 0.18)]
    [InlineData("music/park", 115.2)]
    public void A_clip_knows_its_length_without_a_device(string address, double seconds) =>
        Assert.Equal(seconds, AudioClip.Get(address).Length, 0.01);

    [WorldFact]
    public void A_missing_clip_is_one_line_and_silence()
    {
        // Asked for twice, but the error may be reported only once.
        m_pSource.PlayOneShot("sfx/nothing");
        m_pSource.PlayOneShot("sfx/nothing");
        Assert.Equal(1, ExpectError("sfx/nothing"));
        Assert.False(m_pSource.IsPlaying);
    }

    [WorldFact]
    public void Pitch_shortens_a_sound_and_a_pause_holds_it()
    {
        (m_pSource.Clip, m_pSource.Pitch, Time.Scale) = ("sfx/games/quiz_right", 2, 0);
        // `Time.Scale` is 0, so the sound must run on regardless of the game's time. At pitch 2,
        // 0.4 seconds play 0.8 of the clip and the last 0.15 bring it to 1.1, past its end; the 5
        // seconds in the pause must count for nothing.
        m_pSource.Play();
        Host.Run(0.4f);
        App.Pause(true);
        Host.Run(5);
        Assert.True(Sounds.IsPaused && m_pSource.IsPlaying);
        App.Pause(false);
        Host.Run(0.15f);
        Assert.False(Sounds.IsPaused || m_pSource.IsPlaying);
    }

    [WorldFact]
    public void A_loop_follows_all_levels_until_its_object_goes()
    {
        (m_pSource.Clip, m_pSource.Loop, m_pSource.Output) = ("music/title", true, new MixerGroup("Level") { Decibels = -20 });
        m_pSource.Play();
        m_pSource.FadeTo(0.5f, 1);
        Speakers.ListenerVolume = 0.4f;
        Host.Run(50);
        // The fade gives one 0.5, -20 decibels give 0.1 and the listener 0.4; the other 0.5 is not
        // set in this test. Together they make 0.01.
        Assert.Equal(0.5f * 0.5f * 0.1f * 0.4f, Assert.Single(Speakers.Voices).Volume, 1e-5);
        m_pSource.Object.Destroy();
        Host.Step();
        Assert.Empty(Speakers.Voices);
    }

    [WorldFact]
    public void A_sound_that_is_heard_again_starts_afresh_and_makes_no_garbage()
    {
        // Turned into a clip once, out here, so that looking up the address is not measured.
        AudioClip clip = "sfx/ui/button";
        m_pSource.PlayOneShot(clip);
        // The first playing may allocate and has to be over before the measuring starts.
        Host.Run(1);
        m_pSource.Pitch = 2;

        long before = GC.GetAllocatedBytesForCurrentThread();
        m_pSource.PlayOneShot(clip);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal((0, 2), (Assert.Single(Speakers.Voices).Played, Speakers.Voices[0].Pitch));
    }

    [WorldFact]
    public void A_shower_of_one_sound_drives_out_only_its_own_kind()
    {
        m_pSource.PlayOneShot("sfx/jingles/reward");
        for (int i = 0; i < 100; i++) m_pSource.PlayOneShot("sfx/currency/coin_small");
        // The jingle, started first, survives along with the latest coins up to the limit for one
        // clip; the earlier coins have made way.
        Assert.Equal([Sounds.Started[0], .. Sounds.Started[^Speakers.MostOneShotsOfAClip..]], Speakers.Voices);
    }
}
