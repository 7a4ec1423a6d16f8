namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class StackFsmTests : IDisposable
{
    static readonly List<string> _calls = [];

    readonly Game _game = new();
    readonly StackFsm _fsm;

    static StackFsmTests() => TypeFactory.Scan(typeof(StackFsmTests).Assembly);

    public StackFsmTests()
    {
        Scheduler.DestroyInstance();
        _calls.Clear();
        foreach (var destroy in new Action[] { Main.DestroyInstance, Shop.DestroyInstance, Bag.DestroyInstance, Popup.DestroyInstance })
            destroy();
        _fsm = StackFsm.CreateSingleton<PageAttribute>("Main");
    }

    public void Dispose()
    {
        Scheduler.DestroyInstance();
        _game.Dispose();
    }

    [Fact]
    public void GoesBackAlongTheWayItCame()
    {
        _fsm.EnterState("Main", 1);
        Assert.False(_fsm.IsTransition || _fsm.CurrentState != null);
        Expect("Main enter 1");
        Do(() => _fsm.EnterState("Shop", 2), "Main leave", "Shop enter 2");
        Do(() => _fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
        Do(() => _fsm.EnterState("Shop", 3), "Bag leave", "Shop enter 3"); // forgets Main and the first Shop
        Assert.Equal("Bag", _fsm.LastStateName);
        Do(() => _fsm.EnterState("Shop", 4), "Shop refresh 4");
        Do(() => _fsm.EnterState("Popup"), "Shop leave", "Popup enter ");
        Do(() => _fsm.EnterState("Main"), "Popup leave", "Main enter "); // the popup is not returned to
        _fsm.UpdateStateParam("Shop", 5);
        Do(() => Assert.True(_fsm.GoBack()), "Main leave", "Shop enter 5");
        Do(_fsm.GoBackToDefault, "Shop leave", "Main enter ");
        Assert.Null(_fsm.LastStateName);
    }

    [Fact]
    public void LastEntryGoesBackToTheDefaultState()
    {
        Assert.False(_fsm.GoBack());
        Do(() => _fsm.EnterState("Bag"), "Bag enter ");
        Do(() => Assert.True(_fsm.GoBack()), "Bag leave", "Main enter ");
        Do(() => Assert.False(new StackFsm(null).GoBack()));
    }

    [Fact]
    public void TracesBackToAnEntryOrLeavesEverything()
    {
        Assert.False(_fsm.TryTracebackState("Main"));
        foreach (var name in new[] { "Main", "Shop", "Bag" })
        {
            _fsm.EnterState(name, name.Length);
            _game.Run();
        }
        _calls.Clear();
        _fsm.RemoveTargetState("Shop");
        Do(() => Assert.True(_fsm.TryTracebackState("Main")), "Bag leave", "Main enter 4");
        Do(() => Assert.True(_fsm.TryTracebackState("Shop")), "Main leave");
        Assert.Null(_fsm.CurrentState);
    }

    [Fact]
    public void WaitsForAnimationsAndPreparesTheNextStateOnce()
    {
        Do(() => _fsm.EnterState("Main"), "Main enter ");
        _fsm.StateChangeCallback += (phase, from, to) => _calls.Add($"{phase} {from}>{to}");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;

        Do(() => _fsm.EnterState("Shop"), "BeginChange Main>Shop", "Shop prepare");
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "OldLeave Main>Shop", "Shop enter ");
        Assert.True(_fsm.IsTransition);
        Do(() => Shop.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "NewEnter Main>Shop");
        Assert.False(_fsm.IsTransition);
    }

    [Fact]
    public void StateThatIsAskedForWhileItFadesOutComesBack()
    {
        Do(() => _fsm.EnterState("Main"), "Main enter ");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Do(() => _fsm.EnterState("Shop"), "Shop prepare");
        Do(() => _fsm.EnterState("Main"));
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "Main enter ");
        Assert.Equal(("Main", "Main", "Shop"), (_fsm.CurrentStateName, _fsm.TopStateName, _fsm.LastStateName));
    }

    [Fact]
    public void OtherRequestCutsAnEnterAnimationShort()
    {
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;
        Do(() => _fsm.EnterState("Shop"), "Shop enter ");
        Shop.Instance.Leaving = eFsmStateTransition.Accomplish;
        Do(() => _fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
    }

    [Fact]
    public void StateThatMovesOnWhileItIsEnteredIsLeftInTheNextFrame()
    {
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;
        Shop.Instance.Leaving = eFsmStateTransition.Accomplish;
        Shop.Instance.OnEnter = () => _fsm.EnterState("Bag");
        var errors = Errors(() => Do(() => _fsm.EnterState("Shop"), "Shop enter "));
        Do(() => { }, "Shop leave", "Bag enter ");
        Assert.Empty(errors);
    }

    [Fact]
    public void FailingStateEndsItsTransitionOnly()
    {
        Shop.Instance.OnEnter = () => throw new InvalidOperationException("no goods");
        var errors = Errors(() => Do(() => _fsm.EnterState("Shop"), "Shop enter "));
        Assert.Equal("State Shop, on the way to Shop: no goods", Assert.Single(errors));
        Assert.False(_fsm.IsTransition);
        Do(() => _fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
    }

    [Fact]
    public void LeavesAtOnceOrAfterTheAnimation()
    {
        Do(() => _fsm.LeaveCurrentStateAsync(() => _calls.Add("left")), "left");
        Do(() => _fsm.EnterState("Main"), "Main enter ");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Do(() => _fsm.LeaveCurrentStateAsync(() => _calls.Add("left")));
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "left");
        Do(() => _fsm.EnterState("Shop"), "Shop enter ");
        _fsm.LeaveCurrentStateAsync(() => _calls.Add("left"));
        _fsm.LeaveCurrentState(); // does not wait any longer
        Assert.Equal(["Shop leave", "left"], _calls);
    }

    static List<string> Errors(Action action)
    {
        var errors = new List<string>();
        void Note(LogKind kind, string text, string? trace) { if (kind == LogKind.Exception) errors.Add(text); }
        Log.Written += Note;
        try { action(); }
        finally { Log.Written -= Note; }
        return errors;
    }

    void Do(Action action, params string[] expected)
    {
        action();
        Expect(expected);
    }

    void Expect(params string[] expected)
    {
        _game.Run();
        Assert.Equal(expected, _calls);
        _calls.Clear();
    }

    class PageAttribute : TypeRegisterAttribute;

    class Main : Page<Main>;
    class Shop : Page<Shop>;
    class Bag : Page<Bag>;
    class Popup : Page<Popup> { public override bool CanGoBack => false; }

    [Page]
    abstract class Page<T> : SingletonFsmState<T> where T : Page<T>, new()
    {
        public eFsmStateTransition Entering = eFsmStateTransition.Accomplish, Leaving = eFsmStateTransition.Accomplish;
        public Action? OnEnter;

        public override void EnterProcessTrigger() => TransitionStatus = Entering;
        public override void LeaveProcessTrigger() => TransitionStatus = Leaving;
        public override void Preprocess() => _calls.Add($"{Name} prepare");
        public override void OnRefreshState(object? arg) => _calls.Add($"{Name} refresh {arg}");
        public override void OnLeaveState() => _calls.Add($"{Name} leave");

        public override void OnEnterState(object? arg)
        {
            _calls.Add($"{Name} enter {arg}");
            OnEnter?.Invoke();
        }
    }
}
