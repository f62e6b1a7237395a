/*
 * Public calls only queue orders; a background thread takes them in the order they came and makes
 * the Raylib calls, so the channels, the clips and the paused flag belong to that thread and need
 * no lock. Between orders it feeds what is playing and drops what has ended. Closing is an order
 * too, after which the thread releases everything itself.
 */
using System.Collections.Concurrent;
using Raylib_cs;

namespace Kroxy.Engine.Desktop;

/// <summary>
/// The computer's loudspeakers. Opening them, decoding clips and feeding streams all happen on a thread of their own,
/// so the first picture does not wait for a device and music does not stutter in a slow frame.
/// </summary>
public sealed class RaylibSoundDevice : ISoundDevice, IDisposable
{
    const int FeedMilliseconds = 8;

    // Twice this is buffered: enough for the music to ride out a long garbage collection.
    const int StreamBufferFrames = 4096;

    static readonly TimeSpan ClosePatience = TimeSpan.FromSeconds(1);

    enum EKind { Start, Adjust, Cut, Pause, Resume, Close }

    /// <summary>
    /// Pause, Resume and Close carry no voice, so their handling must not touch it. Volume and
    /// pitch are read when the order is sent, on the caller's thread.
    /// </summary>
    readonly record struct Order(EKind Kind, Voice Voice = null!, float Volume = 0, float Pitch = 1);

    readonly BlockingCollection<Order> m_vOrders = [];
    readonly Dictionary<Voice, Channel> m_vChannels = [];
    readonly DecodedClips m_pClips = new();
    readonly Thread m_pThread;
    /// <summary>
    /// Written by the sound thread and read by callers, hence volatile.
    /// </summary>
    volatile bool m_bAbsent;
    bool m_bPaused;

    public RaylibSoundDevice()
    {
        m_pThread = new Thread(Run) { Name = "Sound", IsBackground = true };
        m_pThread.Start();
    }

    public void Start(Voice voice) => Send(new(EKind.Start, voice, voice.Volume, voice.Pitch));
    public void Adjust(Voice voice) => Send(new(EKind.Adjust, voice, voice.Volume, voice.Pitch));
    public void Cut(Voice voice) => Send(new(EKind.Cut, voice));
    public void Pause(bool paused) => Send(new(paused ? EKind.Pause : EKind.Resume));

    /// <summary>
    /// Orders queued earlier are still obeyed before Close. The wait ends after a second at the
    /// latest, and a background thread does not keep the process alive.
    /// </summary>
    public void Dispose()
    {
        Send(new(EKind.Close));
        m_pThread.Join(ClosePatience);
    }

    void Send(Order order)
    {
        if (!m_bAbsent) m_vOrders.Add(order);
    }

    void Run()
    {
        Alsa.Hush();
        Raylib.InitAudioDevice();
        Raylib.SetAudioStreamBufferSizeDefault(StreamBufferFrames);
        if (!Raylib.IsAudioDeviceReady())
        {
            m_bAbsent = true;
            Log.Warning("Sound -> There is no sound device; the game plays silently.");
            return;
        }
        Serve();
        // Channels go before the clips, because a decoded channel is an alias that plays the
        // clip's own samples.
        foreach (var channel in m_vChannels.Values) channel.Dispose();
        m_pClips.Dispose();
        Raylib.CloseAudioDevice();
    }

    void Serve()
    {
        while (true)
        {
            // With nothing to feed it sleeps until an order comes; otherwise it wakes after 8 ms
            // at the latest.
            if (m_vOrders.TryTake(out var order, m_bPaused || m_vChannels.Count == 0 ? Timeout.Infinite : FeedMilliseconds))
            {
                if (order.Kind == EKind.Close) return;
                Obey(order);
            }
            if (m_bPaused) continue;
            // Removing entries during this loop is allowed by Dictionary; adding them would break
            // it.
            foreach (var (voice, channel) in m_vChannels)
                if (!channel.Feed()) Remove(voice);
        }
    }

    void Obey(Order order)
    {
        switch (order.Kind)
        {
            case EKind.Start:
                Remove(order.Voice);   // it may still be ringing out from its last time
                if (Channel.Open(order.Voice, m_pClips) is not { } opened) break;
                m_vChannels[order.Voice] = opened;
                opened.Set(order.Volume, order.Pitch);
                // A voice started during a pause is only opened here; the Hold of the later Resume
                // begins it.
                opened.Hold(m_bPaused);
                break;
            case EKind.Adjust:
                m_vChannels.GetValueOrDefault(order.Voice)?.Set(order.Volume, order.Pitch);
                break;
            case EKind.Cut:
                Remove(order.Voice);
                break;
            case EKind.Pause or EKind.Resume:
                m_bPaused = order.Kind == EKind.Pause;
                foreach (var channel in m_vChannels.Values) channel.Hold(m_bPaused);
                break;
        }
    }

    void Remove(Voice voice)
    {
        if (m_vChannels.Remove(voice, out var channel)) channel.Dispose();
    }
}
