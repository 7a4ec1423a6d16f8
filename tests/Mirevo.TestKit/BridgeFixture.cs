namespace Mirevo.TestKit;

/// <summary>The bridge with a scripted host, in one of the states of the game.</summary>
public abstract class BridgeFixture : IDisposable
{
    readonly TestFolder _folder = new();
    readonly GameContent _content = new();
    readonly Pretended _states = new();

    protected BridgeFixture()
    {
        Device.DataFolder = _folder.Path;
        HostApi.Host = Host;
        AppUtil.Reset();
        HostFacts.Forget();
        PlatformBridge.DestroyInstance();
        Util.OperateCD.RemoveOperate("__get_play_info_");
        HallState.CreateInstance().ParentFsm = _states;
        BattleState2.CreateInstance().ParentFsm = _states;
    }

    protected TestHost Host { get; } = new();

    protected GameContent Content => _content;

    protected PlatformBridge Bridge => PlatformBridge.Instance;

    protected void Say(string name, string? text = null)
    {
        _ = Bridge;
        Host.Post(name, text);
        _content.Game.Run();
    }

    protected void StandInLobby() => _states.CurrentState = HallState.Instance;

    protected void StandInBattle() => _states.CurrentState = BattleState2.Instance;

    protected void StandOutside() => _states.CurrentState = null;

    public virtual void Dispose()
    {
        HallState.DestroyInstance();
        BattleState2.DestroyInstance();
        AppUtil.Reset();
        HostFacts.Forget();
        _content.Dispose();
        _folder.Dispose();
    }

    /// <summary>Names a state the current one without entering it.</summary>
    sealed class Pretended : FsmBase
    {
        public new IFsmState? CurrentState { set => base.CurrentState = value; }

        public override void EnterState(string? stateName, object? arg = null) { }

        public override void LeaveCurrentState() { }

        public override void LeaveCurrentStateAsync(Action? callback) { }
    }
}
