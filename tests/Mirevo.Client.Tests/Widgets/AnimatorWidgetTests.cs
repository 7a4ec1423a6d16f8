/*
 * Tests the helpers that play, trigger, reverse and switch off animators, and two components that
 * move controls. The shared animator has a state "wave" with a clip of half a second and a state
 * "rest" with a clip of one second. Time passes in the steps given to Game.Run, so the expected
 * values follow from the number of steps times their length.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class AnimatorWidgetTests : IDisposable
{
    readonly Stage _stage = new();
    readonly Animator _animator = new Node("figure").Add<Animator>();

    public AnimatorWidgetTests()
    {
        _animator.Graph = new AnimatorGraph("graph",
            [new("wave", "wave") { Speed = "Spedd" }, new("rest", "rest")],
            [new Clip("wave", .5f, false, [], []), new Clip("rest", 1, true, [], [])]);
        // "wave" takes its speed from this parameter, so it has to be set before the state is
        // played.
        _animator.SetFloat("Spedd", 1);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void SleepingAnimatorIsWokenAndAHiddenOneLeftAlone()
    {
        _animator.Enabled = false;
        _animator.DoPlay("rest");
        Assert.Equal((true, (NameHash)"rest"), (_animator.Enabled, _animator.Present.Name));
        (_animator.Enabled, _animator.Node.Get<AnimatorAutoDisable>()!.Enabled) = (false, false);
        // On an inactive node the trigger must not enable the animator again, unlike DoPlay on the
        // active node above.
        _animator.Node.SetActive(false);
        _animator.DoSetTrigger("go");
        Assert.False(_animator.Enabled);
        ((Animator?)null).DoPlay("rest");
    }

    [Theory]
    [InlineData("wave", false)]
    [InlineData("rest", true)]
    public void ObjectsLeaveWithTheirMovement(string state, bool remains)
    {
        var halo = new Node("halo");
        // Has to come first: the next line relies on the AnimatorAutoDisable being there.
        _animator.ActiveAnimator();
        _animator.Node.Get<AnimatorAutoDisable>()!.AutoDisableObjs.Add(halo);
        _animator.SetFloat("Spedd", 1);
        _animator.DoPlay(state);
        // After .6 s the clip of "wave" is over, but the object is still there; by 1.8 s it has
        // gone. With "rest" it remains.
        _stage.Game.Run(6, .1f);
        Assert.True(halo.ActiveSelf);
        _stage.Game.Run(12, .1f);
        Assert.Equal(remains, halo.ActiveSelf);
    }

    [Fact]
    public void MovementRunsBackwardsAndTellsItsEnd()
    {
        var player = _animator.Node.Add<AnimationReversePlay>();
        player.m_Animator = _animator;
        var ended = 0;
        player.DelayReversePlay(.2f, () => ended++);
        _stage.Game.Run(5, .1f);
        // The delay of .2 s is over after .5 s, and a time below zero shows that the state runs
        // backwards.
        Assert.True(_animator.Present.Time < 0);
        _stage.Game.Run(4, .1f);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void ControlsMakeRoomAndComeBackFaster()
    {
        var control = Stage.Add("control", _stage.Root, x: 10);
        var slide = _stage.Root.Add<UIShrinkAnim>();
        slide.AnimNodes = [new() { Node = control, Offset = new Vector2(100, 0) }];
        slide.SetState(true);
        _stage.Game.Run(5, .1f);
        // Halfway through one second: 10 + 100 * .5 = 60. The way back is complete after .5 s.
        Assert.Equal(60, control.AnchoredPosition.X, .01);
        _stage.Game.Run(5, .1f);
        Assert.Equal(1, slide.CurRatio);
        slide.SetState(false);
        _stage.Game.Run(5, .1f);
        Assert.Equal(10, control.AnchoredPosition.X);
    }

    [Fact]
    public void WaySwingsToTheSide()
    {
        var mover = new Node("mover").Add<UIMoveAnimationExtend>();
        mover.MoveAnims[3] =
            new() { StartPoint = new RectNode("a"), EndPoint = new RectNode("b") { Position = new Vector3(10, 0, 0) }, OffsetValue = 2 };
        (mover.ActiveId, mover.Progress) = (3, .5f);
        _stage.Game.Run();
        // X is the middle between 0 and 10. The sideways offset of 2 counts for 1 at this point,
        // as on a quadratic curve with its control point 2 aside.
        Assert.Equal(new Vector3(5, 1, 0), mover.Node.Position);
    }
}
