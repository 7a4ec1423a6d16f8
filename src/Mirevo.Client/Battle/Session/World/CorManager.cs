namespace Mirevo.Client.Battle;

/// <summary>On the node "BattleWorld", which carries all boards: runs the routines of the match.</summary>
public sealed class CorManager : Component
{
    /// <summary>Called when the program ends in the midst of a match.</summary>
    [NotAuthored] public Action? Ended;

    protected override void HookDestroy() => Ended?.Invoke();
}
