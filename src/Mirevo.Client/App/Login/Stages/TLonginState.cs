namespace Mirevo.Client.App;

/// <summary>A stage of the login. <see cref="LoginState"/> does the work and decides what comes next.</summary>
[LoginState]
public abstract class TLonginState<T> : SingletonFsmState<T> where T : TLonginState<T>, new()
{
    public override void OnLeaveState() { }
}
