namespace Mirevo.Client.Tests.Framework;

public class FsmTests
{
    readonly List<string> calls = [];
    readonly Fsm fsm = new();
    readonly A a;
    readonly B b;

    public FsmTests()
    {
        fsm.RegisterState(a = new A { Calls = calls });
        fsm.RegisterState(b = new B { Calls = calls });
    }

    [Fact]
    public void EntersRefreshesAndLeaves()
    {
        Expect(() => fsm.EnterState("A", "x"), "A enter x active");
        Expect(() => fsm.EnterState("A", "x"));
        Expect(() => fsm.EnterState("A", "y"), "A refresh y active");
        Expect(() => fsm.EnterState("B"), "A leave active", "B enter  active");
        Expect(() => fsm.LeaveCurrentState(), "B leave active");
        Expect(() => fsm.EnterState("B"), "B enter  active");
        Expect(() => fsm.EnterState("nowhere"), "B leave active");
        Assert.Null(fsm.CurrentState);
        Assert.Equal([a, b], fsm.AllStates);
    }

    [Fact]
    public void RequestFromInsideAStateFollowsItAndTheLastOneWins()
    {
        b.OnEnter = () =>
        {
            fsm.EnterState("nowhere");
            fsm.EnterState("A", "z");
            calls.Add("still in B");
        };
        Expect(() => fsm.EnterState("B"), "B enter  active", "still in B", "B leave active", "A enter z active");
    }

    [Fact]
    public void FailingStateReachesTheCallerAndTheMachineGoesOn()
    {
        fsm.EnterState("A");
        a.OnLeave = () => throw new InvalidOperationException("not yet");
        Assert.Throws<InvalidOperationException>(() => fsm.EnterState("B"));
        a.OnLeave = null;
        calls.Clear();
        Expect(() => fsm.EnterState("B"), "A leave active", "B enter  active");
    }

    void Expect(Action action, params string[] expected)
    {
        action();
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    class A : Recorder<A>;
    class B : Recorder<B>;

    abstract class Recorder<T> : FsmState<T> where T : Recorder<T>
    {
        public List<string> Calls = [];
        public Action? OnEnter, OnLeave;

        public override void OnEnterState(object? arg)
        {
            Note($"enter {arg}");
            OnEnter?.Invoke();
        }

        public override void OnRefreshState(object? arg) => Note($"refresh {arg}");

        public override void OnLeaveState()
        {
            Note("leave");
            OnLeave?.Invoke();
        }

        void Note(string what) => Calls.Add($"{Name} {what}{(Active ? " active" : "")}");
    }
}
