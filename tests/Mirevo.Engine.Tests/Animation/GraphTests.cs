namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class GraphTests
{
    const string Rig = """
        graph BattleCamera
        clip rig_idle 1 loop
          eye ry 0:0 1:10
        clip rig_turn 1
          eye ry 0:0 1:90
        clip rig_open 1
          eye py 0:0 1:1
        state Idle rig_idle
        state Open rig_open speed Spedd
        state Around rig_turn time Around
        go Idle Around when IsReady fade 0
        go Around Idle unless IsReady
        go Open Idle
        go * Open when Show fade 0
        """;

    [Fact]
    public void RigsFollowTheirFlags()
    {
        using var game = new Game();
        var node = new Node("rig");
        var eye = new Node("eye", node);
        var animator = node.Add<Animator>();
        animator.Graph = GraphFile.Read(GraphFile.Write(GraphReader.Read(RecipeLine.ReadAll(new StringReader(Rig), "rig.anim"))), "rig");

        animator.SetBool("IsReady", true);
        animator.SetFloat("Around", .5f);
        game.Run(2);
        Assert.Equal(45, eye.LocalAngles.Y, 1); // the float is the time
        animator.SetBool("IsReady", false);
        animator.SetTrigger("Show");
        game.Run(1);
        Assert.Equal((NameHash)"Idle", animator.Next.Name); // the first move that fits is taken
        game.Run(1);
        Assert.Equal((NameHash)"Open", animator.Next.Name);
        game.Run(60);
        Assert.Equal((NameHash)"Idle", animator.Next.Name); // the trigger was used up
    }

    [Fact]
    public void ClipsRunBackwardsFromTheirEnd()
    {
        using var game = new Game();
        var node = new Node("rig");
        var eye = new Node("eye", node);
        var animator = node.Add<Animator>();
        animator.Graph = GraphReader.Read(RecipeLine.ReadAll(new StringReader(Rig), "rig.anim"));
        animator.SetFloat("Spedd", -1);
        animator.Play("Open");
        game.Run(10);
        Assert.Equal(.9f, eye.LocalPosition.Y, 1);
    }

    [Theory]
    [InlineData("graph a\nstate Idle run", "a.anim(2): there is no clip 'run'")]
    [InlineData("graph a\ngo Idle Run", "a.anim(2): there is no state 'Idle'")]
    public void FaultsNameTheirPlace(string text, string message)
        => Assert.Equal(message,
            Assert.Throws<RecipeException>(() => GraphReader.Read(RecipeLine.ReadAll(new StringReader(text), "a.anim"))).Message);
}
