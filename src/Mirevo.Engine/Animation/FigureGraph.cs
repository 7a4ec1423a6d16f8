namespace Mirevo.Engine;

/// <summary>
/// The states that every figure has, made from its clips. Looping states and the second skill have a bool of their own name:
/// setting it leads there from anywhere; clearing it, or the end of a movement, leads to a bool still set, else to rest.
/// </summary>
public sealed class FigureGraph(string name, Clip[] clips) : AnimatorGraph(name, StatesOf(clips), clips)
{
    const float Fade = .1f;

    /// <summary>
    /// A strike isn't stretched over a long pause until the next one: the weapon arrives when the damage is seen, 0.35 s after the
    /// beginning.
    /// </summary>
    const float StrikeSpeed = .72f;
    const string Rest = "idle", Death = "death", SecondSkill = "skill02", Attack = "attack01", SecondAttack = "attack02";

    static readonly NameHash _rest = Rest, _death = Death;

    readonly NameHash[] _flags =
        [.. clips.Where(static clip => clip.Loops || NameIn(clip) == SecondSkill).Select(static clip => (NameHash)NameIn(clip))
            .Where(static name => name != _rest)];

    internal override AnimatorMove? Next(Animator animator)
    {
        var present = animator.Playing;
        if (present == _death)
            return null; // lies there until the figure is used again
        foreach (var flag in _flags)
            if (flag != present && animator.HasRisen(flag))
                return new AnimatorMove(present, flag, Fade: Fade);

        if (!animator.HasEnded && !animator.HasFallen(present))
            return null;
        foreach (var flag in _flags)
            if (flag != present && animator.GetBool(flag))
                return new AnimatorMove(present, flag, Fade: Fade);
        return present == _rest ? null : new AnimatorMove(present, _rest, Fade: Fade);
    }

    /// <summary>Clips may be named like "h001_attack01".</summary>
    static string NameIn(Clip clip) => clip.Name[(clip.Name.LastIndexOf('_') + 1)..];

    static AnimatorState[] StatesOf(Clip[] clips)
    {
        var states = clips.Select(static clip => State(NameIn(clip), clip.Name)).OrderBy(static state => state.Name != Rest).ToList();
        if (!states.Exists(static state => state.Name == SecondAttack) && states.Find(static state => state.Name == Attack) is { } attack)
            states.Add(State(SecondAttack, attack.Clip));
        return [.. states];

        static AnimatorState State(string name, string clip) => new(name, clip)
            { Speed = name + "_speed", LeastSpeed = name is Attack or SecondAttack ? StrikeSpeed : float.MinValue };
    }
}
