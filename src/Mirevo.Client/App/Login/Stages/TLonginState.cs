namespace Mirevo.Client.App;

/// <summary>A stage of the login. What it does is up to <see cref="LoginState"/>, which also knows what comes next.</summary>
[LoginState]
public abstract class TLonginState<T> : SingletonFsmState<T> where T : TLonginState<T>, new()
{
    public override void OnLeaveState() { }
}
