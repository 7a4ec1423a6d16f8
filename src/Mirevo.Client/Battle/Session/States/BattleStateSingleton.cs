namespace Mirevo.Client.Battle;

[BattleState]
public abstract class BattleStateSingleton<T> : SingletonFsmState<T> where T : BattleStateSingleton<T>, new();
