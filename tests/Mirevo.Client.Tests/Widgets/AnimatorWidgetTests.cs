namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class AnimatorWidgetTests : IDisposable
{
    readonly Stage stage = new();
    readonly Animator animator = new Node("figure").Add<Animator>();

    public AnimatorWidgetTests()
    {
        animator.Graph = new AnimatorGraph("graph",
            [new("wave", "wave") { Speed = "Spedd" }, new("rest", "rest")],
            [new Clip("wave", .5f, false, [], []), new Clip("rest", 1, true, [], [])]);
        animator.SetFloat("Spedd", 1);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void SleepingAnimatorIsWokenAndAHiddenOneLeftAlone()
    {
        animator.Enabled = false;
        animator.DoPlay("rest");
        Assert.Equal((true, (NameHash)"rest"), (animator.Enabled, animator.Present.Name));
        (animator.Enabled, animator.Node.Get<AnimatorAutoDisable>()!.Enabled) = (false, false);
        animator.Node.SetActive(false);
        animator.DoSetTrigger("go");
        Assert.False(animator.Enabled);
        ((Animator?)null).DoPlay("rest");
    }

    [Theory]
    [InlineData("wave", false)]
    [InlineData("rest", true)]
    public void ObjectsLeaveWithTheirMovement(string state, bool remains)
    {
        var halo = new Node("halo");
        animator.ActiveAnimator();
        animator.Node.Get<AnimatorAutoDisable>()!.AutoDisableObjs.Add(halo);
        animator.SetFloat("Spedd", 1);
        animator.DoPlay(state);
        stage.Game.Run(6, .1f);
        Assert.True(halo.ActiveSelf);
        stage.Game.Run(12, .1f);
        Assert.Equal(remains, halo.ActiveSelf);
    }

    [Fact]
    public void MovementRunsBackwardsAndTellsItsEnd()
    {
        var player = animator.Node.Add<AnimationReversePlay>();
        player.m_Animator = animator;
        var ended = 0;
        player.DelayReversePlay(.2f, () => ended++);
        stage.Game.Run(5, .1f);
        Assert.True(animator.Present.Time < 0);
        stage.Game.Run(4, .1f);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void ControlsMakeRoomAndComeBackFaster()
    {
        var control = Stage.Add("control", stage.Root, x: 10);
        var slide = stage.Root.Add<UIShrinkAnim>();
        slide.AnimNodes = [new() { Node = control, Offset = new Vector2(100, 0) }];
        slide.SetState(true);
        stage.Game.Run(5, .1f);
        Assert.Equal(60, control.AnchoredPosition.X, .01);
        stage.Game.Run(5, .1f);
        Assert.Equal(1, slide.CurRatio);
        slide.SetState(false);
        stage.Game.Run(5, .1f);
        Assert.Equal(10, control.AnchoredPosition.X);
    }

    [Fact]
    public void WaySwingsToTheSide()
    {
        var mover = new Node("mover").Add<UIMoveAnimationExtend>();
        mover.MoveAnims[3] =
            new() { StartPoint = new RectNode("a"), EndPoint = new RectNode("b") { Position = new Vector3(10, 0, 0) }, OffsetValue = 2 };
        (mover.ActiveId, mover.Progress) = (3, .5f);
        stage.Game.Run();
        Assert.Equal(new Vector3(5, 1, 0), mover.Node.Position);
    }
}
