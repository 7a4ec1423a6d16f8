namespace Mirevo.Engine;

/// <summary>Plays a film into a target. All its events come in a later frame, never inside a call.</summary>
public sealed class VideoPlayer : Component
{
    const float FramesASecond = 30;

    [Authored, Optional] Storyboard? story;
    [Authored] string address = "";
    [Authored] bool playsAtOnce, loops, isMuted;
    [Authored] float volume = 1;
    [Authored, Optional] Target? target;

    readonly Queue<Action> news = new();
    readonly List<Voice> voices = [];
    StoryPainter? painter;
    Target? own;
    float time;

    /// <summary>Finds the film for an address. Whoever loads the game's content sets it.</summary>
    public static Func<string, Storyboard?> Opener { get; set; } = static _ => null;

    /// <summary>Turns the key of a text into the player's language.</summary>
    public static Func<string, string> Translate { get; set; } = static key => key;

    /// <summary>A film given as such; it wins over the address.</summary>
    public Storyboard? Story { get => story; set => story = value; }

    public string Address { get => address; set => address = value; }
    public bool Loops { get => loops; set => loops = value; }

    /// <summary>Begins whenever its node is shown.</summary>
    public bool PlaysAtOnce { get => playsAtOnce; set => playsAtOnce = value; }

    /// <summary>Where the picture goes; without one, a target of its own.</summary>
    public Target? Target { get => target; set => target = value; }

    /// <summary>What is seen now.</summary>
    public Texture? Texture => target ?? own;

    public bool IsPrepared { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds.</summary>
    public float Length => Open?.Length ?? 0;

    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Length);
            Silence();
            news.Enqueue(() => SeekDone?.Invoke());
        }
    }

    public int Frame { get => (int)(time * FramesASecond); set => Time = value / FramesASecond; }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            SetVolumes();
        }
    }

    public bool IsMuted
    {
        get => isMuted;
        set
        {
            isMuted = value;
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
        (IsPrepared, IsPlaying, time) = (false, false, 0);
        Open = story ?? Opener(address);
        if (Open == null)
        {
            news.Enqueue(() => Failed?.Invoke($"There is no film '{address}'."));
            return;
        }
        news.Enqueue(() =>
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
        news.Enqueue(() => Started?.Invoke());
    }

    public void Pause()
    {
        IsPlaying = false;
        Silence();
    }

    public void Stop()
    {
        Pause();
        (time, Open, IsPrepared) = (0, null, false);
    }

    protected override void HookEnable()
    {
        if (playsAtOnce)
            Play();
    }

    protected override void HookDisable() => Stop();

    protected override void HookUpdate()
    {
        for (var waiting = news.Count; waiting > 0 && news.TryDequeue(out var tell); waiting--)
            tell();
        if (!IsPlaying || Open is not { } film)
            return;
        var before = time;
        time += Engine.Time.UnscaledDelta;
        foreach (var sound in film.Sounds)
            if (sound.Time >= before && sound.Time < time)
                voices.Add(Mixer.Game.Play(sound.Sound, MixGroup.Default, isMuted ? 0 : volume));
        voices.RemoveAll(static voice => voice.IsOver);
        if (time < film.Length)
            return;
        time = loops ? time % film.Length : film.Length;
        IsPlaying = loops;
        Ended?.Invoke();
    }

    protected override void HookBeforeDraw()
    {
        if (Open is not { } film || !IsPrepared || !Gpu.IsOpen)
            return;
        var into = target ?? (own ??= new Target(Storyboard.Width, Storyboard.Height, depth: false) { Name = "film" });
        var said = film.CaptionAt(time);
        (painter ??= new StoryPainter()).Draw(film, time, said == null ? null : Translate(said), into);
    }

    protected override void HookFreed()
    {
        painter?.Free();
        own.DestroyNow();
    }

    void Silence()
    {
        foreach (var voice in voices)
            voice.Stop();
        voices.Clear();
    }

    void SetVolumes()
    {
        foreach (var voice in voices)
            voice.Volume = isMuted ? 0 : volume;
    }
}
