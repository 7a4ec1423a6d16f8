namespace Mirevo.Engine;

/// <summary>Plays clips by name, without states.</summary>
public sealed class ClipPlayer : Component
{
    [Authored] List<Clip> clips = [];
    [Authored] bool playsAtOnce = true;

    Poser? poser;
    Clip? playing;

    /// <summary>The first one plays when none is named.</summary>
    public IReadOnlyList<Clip> Clips => clips;

    /// <summary>Begins with the first clip whenever it is shown.</summary>
    public bool PlaysAtOnce { get => playsAtOnce; set => playsAtOnce = value; }

    public bool IsPlaying => playing != null;

    /// <summary>Seconds into the present clip.</summary>
    public float Time { get; set; }

    public float Speed { get; set; } = 1;

    public void Add(Clip clip) => clips.Add(clip);

    public Clip? Find(string name) => clips.Find(clip => clip.Name == name);

    /// <returns>False for a clip that it does not have.</returns>
    public bool Play(string? name = null)
    {
        var clip = name == null ? clips.FirstOrDefault() : Find(name);
        if (clip == null)
            return false;
        (playing, Time) = (clip, 0);
        return true;
    }

    /// <summary>Everything stays as it is at this moment.</summary>
    public void Stop() => playing = null;

    public void Rewind() => Time = 0;

    /// <summary>Takes the pose of a clip at a time, playing or not.</summary>
    public void Sample(string name, float time)
    {
        if (Find(name) is { } clip)
            Pose(clip, time);
    }

    protected override void HookEnable()
    {
        if (playsAtOnce)
            Play();
    }

    protected override void HookDisable() => Stop();

    protected override void HookUpdate()
    {
        if (playing is not { } clip)
            return;
        var before = Time;
        Time += Engine.Time.Delta * Speed;
        Pose(clip, Time);
        if (clip.Length > 0)
            EventCalls.Fire(Node, clip, before / clip.Length, Time / clip.Length);
        if (!clip.Loops && (Time >= clip.Length || Time < 0) && ReferenceEquals(playing, clip))
            playing = null;
    }

    void Pose(Clip clip, float time)
    {
        poser ??= new Poser(Node);
        poser.Take(clip, clip.Length > 0 ? clip.TimeAt(time / clip.Length) : 0);
        poser.Apply();
    }
}
