namespace Mirevo.Engine;

/// <summary>
/// States of a figure, a camera rig or a mask, and what leads from one to the other. Shared by all animators that use it.
/// </summary>
public class AnimatorGraph(string name, AnimatorState[] states, Clip[] clips, params AnimatorMove[] moves) : EngineObject
{
    static int _lastId;

    public override string Name { get; set; } = name;

    public int Id { get; } = ++_lastId;

    /// <summary>The first one is where animators begin.</summary>
    public IReadOnlyList<AnimatorState> States => states;

    public IReadOnlyList<Clip> Clips => clips;

    internal AnimatorMove[] Moves => moves;

    public AnimatorState? Find(NameHash hash)
    {
        foreach (var state in states) // each movement looks here: nothing is made for it
            if (state.Hash == hash || hash == NameHash.First)
                return state;
        return null;
    }

    public Clip? ClipNamed(string name)
    {
        foreach (var clip in clips)
            if (clip.Name == name)
                return clip;
        return null;
    }

    /// <summary>Where an animator goes on its own now, after all calls of a frame.</summary>
    internal virtual AnimatorMove? Next(Animator animator)
    {
        foreach (var move in moves)
        {
            if (move.From == null ? move.To == animator.Playing : move.From != animator.Playing)
                continue;
            if (move.Condition is { } condition ? animator.Takes(condition, move.Wanted) : animator.HasEnded)
                return move;
        }
        return null;
    }
}
