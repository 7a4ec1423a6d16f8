namespace Mirevo.Engine;

/// <summary>
/// Plays sounds on behalf of its node, always flat stereo. Hiding the node stops them; showing it does not bring them back.
/// </summary>
public sealed class AudioSource : Component
{
    [Authored, Optional] Sound? sound;
    [Authored] float volume = 1, pitch = 1;
    [Authored] bool loops;
    [Authored] MixGroup group;

    /// <summary>Sounds played once, each with its own share of the volume.</summary>
    readonly List<(Voice Voice, float Share)> once = [];
    Voice? voice;

    static AudioSource() => Frame.On(FrameStep.Cleaning, static () =>
    {
        if (!Speaker.IsOpen)
            Mixer.Game.Skip(Engine.Time.UnscaledDelta);
    });

    /// <summary>What <see cref="Play"/> plays. Another one stops it.</summary>
    public Sound? Sound
    {
        get => sound;
        set
        {
            if (ReferenceEquals(sound, value))
                return;
            voice?.Stop();
            sound = value;
        }
    }

    /// <summary>0 to 1; acts at once on everything that it plays.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null)
                voice.Volume = value;
            foreach (var (voice, share) in once)
                voice.Volume = value * share;
        }
    }

    /// <summary>2 plays twice as fast and an octave higher. The volume stays.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            if (voice != null)
                voice.Pitch = value;
            foreach (var (voice, _) in once)
                voice.Pitch = value;
        }
    }

    public bool Loops
    {
        get => loops;
        set
        {
            loops = value;
            if (voice != null)
                voice.Loops = value;
        }
    }

    /// <summary>Counts for what begins from now on.</summary>
    public MixGroup Group { get => group; set => group = value; }

    public bool IsPlaying =>
        voice is { IsOver: false, Paused: false } || once.Exists(static one => one.Voice is { IsOver: false, Paused: false });

    /// <summary>In seconds of the sound.</summary>
    public float Time
    {
        get => voice?.Time ?? (once.Count > 0 ? once[^1].Voice.Time : 0);
        set
        {
            if (voice != null)
                voice.Time = value;
            else if (once.Count > 0)
                once[^1].Voice.Time = value;
        }
    }

    /// <summary>From the beginning. Does nothing while the node is hidden.</summary>
    public void Play()
    {
        voice?.Stop();
        voice = null;
        if (!IsActive || sound is not { IsDestroyed: false })
            return;
        voice = Mixer.Game.Play(sound, group, volume, loops);
        voice.Pitch = pitch;
    }

    /// <summary>Beside whatever else it plays.</summary>
    /// <param name="share">Of the source's volume.</param>
    public void PlayOnce(Sound? what, float share = 1)
    {
        if (!IsActive || what is not { IsDestroyed: false })
            return;
        once.RemoveAll(static one => one.Voice.IsOver);
        var started = Mixer.Game.Play(what, group, volume * share);
        started.Pitch = pitch;
        once.Add((started, share));
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
        foreach (var (one, _) in once)
            one.Stop();
        once.Clear();
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    protected override void HookDisable() => Stop();

    void SetPaused(bool paused)
    {
        if (voice != null)
            voice.Paused = paused;
        foreach (var (one, _) in once)
            one.Paused = paused;
    }
}
