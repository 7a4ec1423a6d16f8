/*
 * Checks the order in which the state machine calls its states. Two recording states, A and B,
 * write every call into one shared list. Expect runs an action, compares that list with the
 * expected calls and empties it for the next step.
 */
namespace Mirevo.Client.Tests.Framework;

public class FsmTests
{
    readonly List<string> _calls = [];
    readonly Fsm _fsm = new();
    readonly A _a;
    readonly B _b;

    public FsmTests()
    {
        _fsm.RegisterState(_a = new A { Calls = _calls });
        _fsm.RegisterState(_b = new B { Calls = _calls });
    }

    [Fact]
    public void EntersRefreshesAndLeaves()
    {
        Expect(() => _fsm.EnterState("A", "x"), "A enter x active");
        // The same state with an equal argument is no change and calls nothing. A different
        // argument refreshes the state without leaving it.
        Expect(() => _fsm.EnterState("A", "x"));
        Expect(() => _fsm.EnterState("A", "y"), "A refresh y active");
        // Two spaces follow "enter" because the argument is null and prints as nothing.
        Expect(() => _fsm.EnterState("B"), "A leave active", "B enter  active");
        Expect(() => _fsm.LeaveCurrentState(), "B leave active");
        Expect(() => _fsm.EnterState("B"), "B enter  active");
        // An unknown name still leaves the current state, and the machine then has none.
        Expect(() => _fsm.EnterState("nowhere"), "B leave active");
        Assert.Null(_fsm.CurrentState);
        Assert.Equal([_a, _b], _fsm.AllStates);
    }

    [Fact]
    public void RequestFromInsideAStateFollowsItAndTheLastOneWins()
    {
        // Requests made during OnEnter wait until it has returned. Only the last is kept, so
        // "nowhere" has no effect and A is entered with z.
        _b.OnEnter = () =>
        {
            _fsm.EnterState("nowhere");
            _fsm.EnterState("A", "z");
            _calls.Add("still in B");
        };
        Expect(() => _fsm.EnterState("B"), "B enter  active", "still in B", "B leave active", "A enter z active");
    }

    [Fact]
    public void FailingStateReachesTheCallerAndTheMachineGoesOn()
    {
        _fsm.EnterState("A");
        _a.OnLeave = () => throw new InvalidOperationException("not yet");
        Assert.Throws<InvalidOperationException>(() => _fsm.EnterState("B"));
        // The failed change left A as the current state, so the second try must leave A again. The
        // list is cleared because the first try had already noted its call.
        _a.OnLeave = null;
        _calls.Clear();
        Expect(() => _fsm.EnterState("B"), "A leave active", "B enter  active");
    }

    void Expect(Action action, params string[] expected)
    {
        action();
        Assert.Equal(expected, _calls);
        _calls.Clear();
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

        /// <summary>
        /// Active is read at the moment of the call, which shows that a state still counts as
        /// active while it is leaving.
        /// </summary>
        void Note(string what) => Calls.Add($"{Name} {what}{(Active ? " active" : "")}");
    }
}
