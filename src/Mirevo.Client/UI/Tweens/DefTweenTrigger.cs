namespace Mirevo.Client.UI;

/// <summary>Plays an object's tween groups by state.</summary>
public class DefTweenTrigger : DefTweenTriggerBase
{
    public DefTweenGroup[] groups = [];

    public DefTweenGroup[] Groups { get => groups; set => groups = value; }

    /// <summary>Plays all groups of the state.</summary>
    public override void OnTriggerAT(eDefTweenState state)
    {
        var name = state.ToString();
        foreach (var group in groups)
            if (group.CheckTrigger(name))
                group.Play(null);
    }

    /// <summary>Plays the first group of the state. If there is none, plays the first group backwards that does so in this state.</summary>
    public override bool OnTriggerMT(string state, Action? callback)
    {
        if (GetTriggerTweenGroup(state) is { } group)
            group.Play(callback);
        else if (GetTriggerTweenGroup(state, asc: false) is { } back)
            back.Flip(callback);
        else
            return false;
        return true;
    }

    public void Reset(string state) => GetTriggerTweenGroup(state)?.Reset(clearOriginal: false);

    public void Kill(string state, bool complete) => GetTriggerTweenGroup(state)?.Kill(complete, clearOriginal: false);

    public void ResetStateTargets(string state, Node?[] targets) => GetTriggerTweenGroup(state)?.ResetTargets(targets);

    /// <inheritdoc cref="DefTweenGroup.ResetTargets(string, Node?[])"/>
    public void ResetStateTargets(string state, string tweener, Node?[] targets) =>
        GetTriggerTweenGroup(state)?.ResetTargets(tweener, targets);

    public void ResetStateBaseParams(string state, int index) => GetTriggerTweenGroup(state)?.ResetBaseParams(index);

    /// <inheritdoc cref="DefTweenGroup.ResetBaseParams(string?, int)"/>
    public void ResetStateBaseParams(string state, string? tweener, int index) =>
        GetTriggerTweenGroup(state)?.ResetBaseParams(tweener, index);

    /// <param name="asc">True for a group played forwards in the state, false for one played backwards.</param>
    public DefTweenGroup? GetTriggerTweenGroup(string state, bool asc = true) => Array.Find(groups, group => Answers(group, state, asc));

    /// <inheritdoc cref="GetTriggerTweenGroup"/>
    public DefTweenGroup[] GetTriggerTweenGroups(string state, bool asc = true) =>
        Array.FindAll(groups, group => Answers(group, state, asc));

    static bool Answers(DefTweenGroup group, string state, bool asc) => asc ? group.CheckTrigger(state) : group.CheckTriggerFlip(state);
}
