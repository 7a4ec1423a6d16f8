namespace Mirevo.Client.Lobby;

/// <summary>A screen of the lobby. Opens its window on entering and closes it on leaving.</summary>
[HallState]
public abstract class THallState<T> : SingletonFsmState<T> where T : THallState<T>, new()
{
    public virtual void PreLoadRes() { }

    public virtual void DestroyRes() { }
}
