namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class StackFsmTests : IDisposable
{
    static readonly List<string> calls = [];

    readonly Game game = new();
    readonly StackFsm fsm;

    static StackFsmTests() => TypeFactory.Scan(typeof(StackFsmTests).Assembly);

    public StackFsmTests()
    {
        Scheduler.DestroyInstance();
        calls.Clear();
        foreach (var destroy in new Action[] { Main.DestroyInstance, Shop.DestroyInstance, Bag.DestroyInstance, Popup.DestroyInstance })
            destroy();
        fsm = StackFsm.CreateSingleton<PageAttribute>("Main");
    }

    public void Dispose()
    {
        Scheduler.DestroyInstance();
        game.Dispose();
    }

    [Fact]
    public void GoesBackAlongTheWayItCame()
    {
        fsm.EnterState("Main", 1);
        Assert.False(fsm.IsTransition || fsm.CurrentState != null);
        Expect("Main enter 1");
        Do(() => fsm.EnterState("Shop", 2), "Main leave", "Shop enter 2");
        Do(() => fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
        Do(() => fsm.EnterState("Shop", 3), "Bag leave", "Shop enter 3"); // forgets Main and the first Shop
        Assert.Equal("Bag", fsm.LastStateName);
        Do(() => fsm.EnterState("Shop", 4), "Shop refresh 4");
        Do(() => fsm.EnterState("Popup"), "Shop leave", "Popup enter ");
        Do(() => fsm.EnterState("Main"), "Popup leave", "Main enter "); // the popup is not returned to
        fsm.UpdateStateParam("Shop", 5);
        Do(() => Assert.True(fsm.GoBack()), "Main leave", "Shop enter 5");
        Do(fsm.GoBackToDefault, "Shop leave", "Main enter ");
        Assert.Null(fsm.LastStateName);
    }

    [Fact]
    public void LastEntryGoesBackToTheDefaultState()
    {
        Assert.False(fsm.GoBack());
        Do(() => fsm.EnterState("Bag"), "Bag enter ");
        Do(() => Assert.True(fsm.GoBack()), "Bag leave", "Main enter ");
        Do(() => Assert.False(new StackFsm(null).GoBack()));
    }

    [Fact]
    public void TracesBackToAnEntryOrLeavesEverything()
    {
        Assert.False(fsm.TryTracebackState("Main"));
        foreach (var name in new[] { "Main", "Shop", "Bag" })
        {
            fsm.EnterState(name, name.Length);
            game.Run();
        }
        calls.Clear();
        fsm.RemoveTargetState("Shop");
        Do(() => Assert.True(fsm.TryTracebackState("Main")), "Bag leave", "Main enter 4");
        Do(() => Assert.True(fsm.TryTracebackState("Shop")), "Main leave");
        Assert.Null(fsm.CurrentState);
    }

    [Fact]
    public void WaitsForAnimationsAndPreparesTheNextStateOnce()
    {
        Do(() => fsm.EnterState("Main"), "Main enter ");
        fsm.StateChangeCallback += (phase, from, to) => calls.Add($"{phase} {from}>{to}");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;

        Do(() => fsm.EnterState("Shop"), "BeginChange Main>Shop", "Shop prepare");
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "OldLeave Main>Shop", "Shop enter ");
        Assert.True(fsm.IsTransition);
        Do(() => Shop.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "NewEnter Main>Shop");
        Assert.False(fsm.IsTransition);
    }

    [Fact]
    public void StateThatIsAskedForWhileItFadesOutComesBack()
    {
        Do(() => fsm.EnterState("Main"), "Main enter ");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Do(() => fsm.EnterState("Shop"), "Shop prepare");
        Do(() => fsm.EnterState("Main"));
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "Main enter ");
        Assert.Equal(("Main", "Main", "Shop"), (fsm.CurrentStateName, fsm.TopStateName, fsm.LastStateName));
    }

    [Fact]
    public void OtherRequestCutsAnEnterAnimationShort()
    {
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;
        Do(() => fsm.EnterState("Shop"), "Shop enter ");
        Shop.Instance.Leaving = eFsmStateTransition.Accomplish;
        Do(() => fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
    }

    [Fact]
    public void StateThatMovesOnWhileItIsEnteredIsLeftInTheNextFrame()
    {
        Shop.Instance.Entering = eFsmStateTransition.EnterInTransition;
        Shop.Instance.Leaving = eFsmStateTransition.Accomplish;
        Shop.Instance.OnEnter = () => fsm.EnterState("Bag");
        var errors = Errors(() => Do(() => fsm.EnterState("Shop"), "Shop enter "));
        Do(() => { }, "Shop leave", "Bag enter ");
        Assert.Empty(errors);
    }

    [Fact]
    public void FailingStateEndsItsTransitionOnly()
    {
        Shop.Instance.OnEnter = () => throw new InvalidOperationException("no goods");
        var errors = Errors(() => Do(() => fsm.EnterState("Shop"), "Shop enter "));
        Assert.Equal("State Shop, on the way to Shop: no goods", Assert.Single(errors));
        Assert.False(fsm.IsTransition);
        Do(() => fsm.EnterState("Bag"), "Shop leave", "Bag enter ");
    }

    [Fact]
    public void LeavesAtOnceOrAfterTheAnimation()
    {
        Do(() => fsm.LeaveCurrentStateAsync(() => calls.Add("left")), "left");
        Do(() => fsm.EnterState("Main"), "Main enter ");
        Main.Instance.Leaving = eFsmStateTransition.LeaveInTransition;
        Do(() => fsm.LeaveCurrentStateAsync(() => calls.Add("left")));
        Do(() => Main.Instance.TransitionStatus = eFsmStateTransition.Accomplish, "Main leave", "left");
        Do(() => fsm.EnterState("Shop"), "Shop enter ");
        fsm.LeaveCurrentStateAsync(() => calls.Add("left"));
        fsm.LeaveCurrentState(); // does not wait any longer
        Assert.Equal(["Shop leave", "left"], calls);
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
        game.Run();
        Assert.Equal(expected, calls);
        calls.Clear();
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
        public override void Preprocess() => calls.Add($"{Name} prepare");
        public override void OnRefreshState(object? arg) => calls.Add($"{Name} refresh {arg}");
        public override void OnLeaveState() => calls.Add($"{Name} leave");

        public override void OnEnterState(object? arg)
        {
            calls.Add($"{Name} enter {arg}");
            OnEnter?.Invoke();
        }
    }
}
