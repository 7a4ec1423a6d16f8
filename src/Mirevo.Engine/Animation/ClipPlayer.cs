namespace Mirevo.Engine;

/// <summary>Plays clips by name, without states.</summary>
public sealed class ClipPlayer : Component
{
    [Authored] List<Clip> _clips = [];
    [Authored] bool _playsAtOnce = true;

    Poser? _poser;
    Clip? _playing;

    /// <summary>The first one plays when none is named.</summary>
    public IReadOnlyList<Clip> Clips => _clips;

    /// <summary>Begins with the first clip whenever it is shown.</summary>
    public bool PlaysAtOnce { get => _playsAtOnce; set => _playsAtOnce = value; }

    public bool IsPlaying => _playing != null;

    /// <summary>Seconds into the present clip, with all its rounds.</summary>
    public double Time { get; set; }

    public float Speed { get; set; } = 1;

    public void Add(Clip clip) => _clips.Add(clip);

    public Clip? Find(string name) => _clips.Find(clip => clip.Name == name);

    /// <returns>False for a clip that it does not have.</returns>
    public bool Play(string? name = null)
    {
        var clip = name == null ? _clips.FirstOrDefault() : Find(name);
        if (clip == null)
            return false;
        (_playing, Time) = (clip, 0);
        return true;
    }

    /// <summary>Everything stays as it is at this moment.</summary>
    public void Stop() => _playing = null;

    public void Rewind() => Time = 0;

    /// <summary>Takes the pose of a clip at a time, playing or not.</summary>
    public void Sample(string name, float time)
    {
        if (Find(name) is { } clip)
            Pose(clip, time);
    }

    protected override void HookEnable()
    {
        if (_playsAtOnce)
            Play();
    }

    protected override void HookDisable() => Stop();

    protected override void HookUpdate()
    {
        if (_playing is not { } clip)
            return;
        var before = Time;
        Time += Engine.Time.Delta * Speed;
        Pose(clip, Time);
        if (clip.Length > 0)
            EventCalls.Fire(Node, clip, before / clip.Length, Time / clip.Length);
        if (!clip.Loops && (Time >= clip.Length || Time < 0) && ReferenceEquals(_playing, clip))
            _playing = null;
    }

    void Pose(Clip clip, double time)
    {
        _poser ??= new Poser(Node);
        _poser.Take(clip, clip.Length > 0 ? clip.TimeAt(time / clip.Length) : 0);
        _poser.Apply();
    }
}
