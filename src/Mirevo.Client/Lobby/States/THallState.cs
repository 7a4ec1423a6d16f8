namespace Mirevo.Client.Lobby;

/// <summary>A screen of the lobby. It opens its window when it is entered and puts it away when it is left.</summary>
[HallState]
public abstract class THallState<T> : SingletonFsmState<T> where T : THallState<T>, new()
{
    public virtual void PreLoadRes() { }

    public virtual void DestroyRes() { }
}
