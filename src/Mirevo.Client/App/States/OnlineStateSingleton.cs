namespace Mirevo.Client.App;

[OnlineState]
public abstract class OnlineStateSingleton<T> : SingletonFsmState<T> where T : OnlineStateSingleton<T>, new();
