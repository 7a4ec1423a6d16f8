namespace Mirevo.Engine;

/// <summary>
/// Plays sounds on behalf of its node, always flat stereo. Hiding the node stops them; showing it does not bring them back.
/// </summary>
public sealed class AudioSource : Component
{
    [Authored, Optional] Sound? _sound;
    [Authored] float _volume = 1, _pitch = 1;
    [Authored] bool _loops;
    [Authored] MixGroup _group;

    /// <summary>Sounds played once, each with its own share of the volume.</summary>
    readonly List<(Voice Voice, float Share)> _once = [];
    Voice? _voice;

    static AudioSource() => Frame.On(FrameStep.Cleaning, static () =>
    {
        if (!Speaker.IsOpen)
            Mixer.Game.Skip(Engine.Time.UnscaledDelta);
    });

    /// <summary>What <see cref="Play"/> plays. Another one stops it.</summary>
    public Sound? Sound
    {
        get => _sound;
        set
        {
            if (ReferenceEquals(_sound, value))
                return;
            _voice?.Stop();
            _sound = value;
        }
    }

    /// <summary>0 to 1; acts at once on everything that it plays.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            if (_voice != null)
                _voice.Volume = value;
            foreach (var (voice, share) in _once)
                voice.Volume = value * share;
        }
    }

    /// <summary>2 plays twice as fast and an octave higher. The volume stays.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            _pitch = value;
            if (_voice != null)
                _voice.Pitch = value;
            foreach (var (voice, _) in _once)
                voice.Pitch = value;
        }
    }

    public bool Loops
    {
        get => _loops;
        set
        {
            _loops = value;
            if (_voice != null)
                _voice.Loops = value;
        }
    }

    /// <summary>Counts for what begins from now on.</summary>
    public MixGroup Group { get => _group; set => _group = value; }

    public bool IsPlaying =>
        _voice is { IsOver: false, Paused: false } || _once.Exists(static one => one.Voice is { IsOver: false, Paused: false });

    /// <summary>In seconds of the sound.</summary>
    public float Time
    {
        get => _voice?.Time ?? (_once.Count > 0 ? _once[^1].Voice.Time : 0);
        set
        {
            if (_voice != null)
                _voice.Time = value;
            else if (_once.Count > 0)
                _once[^1].Voice.Time = value;
        }
    }

    /// <summary>From the beginning. Does nothing while the node is hidden.</summary>
    public void Play()
    {
        _voice?.Stop();
        _voice = null;
        if (!IsActive || _sound is not { IsDestroyed: false })
            return;
        _voice = Mixer.Game.Play(_sound, _group, _volume, _loops);
        _voice.Pitch = _pitch;
    }

    /// <summary>Beside whatever else it plays.</summary>
    /// <param name="share">Of the source's volume.</param>
    public void PlayOnce(Sound? what, float share = 1)
    {
        if (!IsActive || what is not { IsDestroyed: false })
            return;
        _once.RemoveAll(static one => one.Voice.IsOver);
        var started = Mixer.Game.Play(what, _group, _volume * share);
        started.Pitch = _pitch;
        _once.Add((started, share));
    }

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
        foreach (var (one, _) in _once)
            one.Stop();
        _once.Clear();
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    protected override void HookDisable() => Stop();

    void SetPaused(bool paused)
    {
        if (_voice != null)
            _voice.Paused = paused;
        foreach (var (one, _) in _once)
            one.Paused = paused;
    }
}
