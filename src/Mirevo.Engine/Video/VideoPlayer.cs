namespace Mirevo.Engine;

/// <summary>Plays a film into a target. All its events come in a later frame, never inside a call.</summary>
public sealed class VideoPlayer : Component
{
    const float FramesASecond = 30;

    [Authored, Optional] Storyboard? _story;
    [Authored] string _address = "";
    [Authored] bool _playsAtOnce, _loops, _isMuted;
    [Authored] float _volume = 1;
    [Authored, Optional] Target? _target;

    readonly Queue<Action> _news = new();
    readonly List<Voice> _voices = [];
    StoryPainter? _painter;
    Target? _own;
    float _time;

    /// <summary>Finds the film for an address. Whoever loads the game's content sets it.</summary>
    public static Func<string, Storyboard?> Opener { get; set; } = static _ => null;

    /// <summary>Turns the key of a text into the player's language.</summary>
    public static Func<string, string> Translate { get; set; } = static key => key;

    /// <summary>A film given as such; it wins over the address.</summary>
    public Storyboard? Story { get => _story; set => _story = value; }

    public string Address { get => _address; set => _address = value; }
    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>Begins whenever its node is shown.</summary>
    public bool PlaysAtOnce { get => _playsAtOnce; set => _playsAtOnce = value; }

    /// <summary>Where the picture goes; without one, a target of its own.</summary>
    public Target? Target { get => _target; set => _target = value; }

    /// <summary>What is seen now.</summary>
    public Texture? Texture => _target ?? _own;

    public bool IsPrepared { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds.</summary>
    public float Length => Open?.Length ?? 0;

    public float Time
    {
        get => _time;
        set
        {
            _time = Math.Clamp(value, 0, Length);
            Silence();
            _news.Enqueue(() => SeekDone?.Invoke());
        }
    }

    public int Frame { get => (int)(_time * FramesASecond); set => Time = value / FramesASecond; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            SetVolumes();
        }
    }

    public bool IsMuted
    {
        get => _isMuted;
        set
        {
            _isMuted = value;
            SetVolumes();
        }
    }

    public event Action? Prepared;
    public event Action? Started;
    public event Action? SeekDone;

    /// <summary>Also at the end of every round of a loop.</summary>
    public event Action? Ended;

    /// <summary>With the reason: callers go on without the film.</summary>
    public event Action<string>? Failed;

    Storyboard? Open { get; set; }

    public void Prepare()
    {
        (IsPrepared, IsPlaying, _time) = (false, false, 0);
        Open = _story ?? Opener(_address);
        if (Open == null)
        {
            _news.Enqueue(() => Failed?.Invoke($"There is no film '{_address}'."));
            return;
        }
        _news.Enqueue(() =>
        {
            IsPrepared = true;
            Prepared?.Invoke();
        });
    }

    /// <summary>Prepares it first if nobody has.</summary>
    public void Play()
    {
        if (Open == null)
            Prepare();
        if (Open == null)
            return;
        IsPlaying = true;
        _news.Enqueue(() => Started?.Invoke());
    }

    public void Pause()
    {
        IsPlaying = false;
        Silence();
    }

    public void Stop()
    {
        Pause();
        (_time, Open, IsPrepared) = (0, null, false);
    }

    protected override void HookEnable()
    {
        if (_playsAtOnce)
            Play();
    }

    protected override void HookDisable() => Stop();

    protected override void HookUpdate()
    {
        for (var waiting = _news.Count; waiting > 0 && _news.TryDequeue(out var tell); waiting--)
            tell();
        if (!IsPlaying || Open is not { } film)
            return;
        var before = _time;
        _time += Math.Min(Engine.Time.UnscaledDelta, Engine.Time.LongestStep); // it waits for a machine that slept, or a dragged window
        foreach (var sound in film.Sounds)
            if (sound.Time >= before && sound.Time < _time)
                _voices.Add(Mixer.Game.Play(sound.Sound, MixGroup.Default, _isMuted ? 0 : _volume));
        _voices.RemoveAll(static voice => voice.IsOver);
        if (_time < film.Length)
            return;
        _time = _loops ? _time % film.Length : film.Length;
        IsPlaying = _loops;
        Ended?.Invoke();
    }

    protected override void HookBeforeDraw()
    {
        if (Open is not { } film || !IsPrepared || !Gpu.IsOpen)
            return;
        var into = _target ?? (_own ??= new Target(Storyboard.Width, Storyboard.Height, depth: false) { Name = "film" });
        (_painter ??= new StoryPainter()).Draw(film, _time, Translate, into);
    }

    protected override void HookFreed()
    {
        _painter?.Free();
        _own.DestroyNow();
    }

    void Silence()
    {
        foreach (var voice in _voices)
            voice.Stop();
        _voices.Clear();
    }

    void SetVolumes()
    {
        foreach (var voice in _voices)
            voice.Volume = _isMuted ? 0 : _volume;
    }
}
