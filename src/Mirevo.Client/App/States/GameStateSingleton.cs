namespace Mirevo.Client.App;

[GameState]
public abstract class GameStateSingleton<T> : SingletonFsmState<T> where T : GameStateSingleton<T>, new();
