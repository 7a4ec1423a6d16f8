namespace Mirevo.TestKit;

/// <summary>The bridge with a scripted host, in one of the states of the game.</summary>
public abstract class BridgeFixture : IDisposable
{
    readonly TestFolder folder = new();
    readonly GameContent content = new();
    readonly Pretended states = new();

    protected BridgeFixture()
    {
        Device.DataFolder = folder.Path;
        HostApi.Host = Host;
        AppUtil.Reset();
        HostFacts.Forget();
        PlatformBridge.DestroyInstance();
        Util.OperateCD.RemoveOperate("__get_play_info_");
        HallState.CreateInstance().ParentFsm = states;
        BattleState2.CreateInstance().ParentFsm = states;
    }

    protected TestHost Host { get; } = new();

    protected GameContent Content => content;

    protected PlatformBridge Bridge => PlatformBridge.Instance;

    protected void Say(string name, string? text = null)
    {
        _ = Bridge;
        Host.Post(name, text);
        content.Game.Run();
    }

    protected void StandInLobby() => states.CurrentState = HallState.Instance;

    protected void StandInBattle() => states.CurrentState = BattleState2.Instance;

    protected void StandOutside() => states.CurrentState = null;

    public virtual void Dispose()
    {
        HallState.DestroyInstance();
        BattleState2.DestroyInstance();
        AppUtil.Reset();
        HostFacts.Forget();
        content.Dispose();
        folder.Dispose();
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
