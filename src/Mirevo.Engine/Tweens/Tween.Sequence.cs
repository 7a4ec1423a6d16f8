namespace Mirevo.Engine;

public readonly partial record struct Tween
{
    /// <summary>An empty row of tweens and pauses. It has delay, loops and callbacks of its own.</summary>
    public static Tween Sequence() => SequenceRun.Start();

    /// <summary>Adds a tween to the end of a sequence, which moves it from now on. Give the tween its options before.</summary>
    public Tween Append(Tween tween)
    {
        if (Row is { } row && tween.Run is { } part)
            row.Append(part);
        return this;
    }

    /// <summary>Adds a pause to the end of a sequence.</summary>
    public Tween AppendWait(float seconds)
    {
        Row?.Wait(seconds);
        return this;
    }

    SequenceRun? Row => Run switch
    {
        null => null,
        SequenceRun row => row,
        _ => throw new InvalidOperationException("Only a sequence takes further tweens: begin with Tween.Sequence()."),
    };
}
