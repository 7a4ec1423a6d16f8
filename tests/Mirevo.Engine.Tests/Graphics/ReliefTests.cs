namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class ReliefTests
{
    [Fact]
    public void SlowFramesMakeDrawingSimplerForAWhile() => Display.Run(() =>
    {
        var (usual, level) = (Quality.Index, 5);
        Quality.Index = level; // of a match
        if (Relief.Step < 0)
            Judge(.02f, seconds: 1.1f); // other tests have left much time
        Judge(.04f, seconds: .9f);
        Assert.Equal(0, Relief.Step);
        Judge(.04f, seconds: 2.3f);
        Assert.Equal((2, .75f, false), (Relief.Step, Relief.SceneScale, Relief.HasSmoothEdges));
        Quality.Index = 0; // the lobby is drawn well, but seldom
        Assert.Equal((1f, true), (Relief.SceneScale, Relief.HasSmoothEdges));
        Quality.Index = level;
        Judge(.03f, seconds: 20); // neither slow nor fast
        Assert.Equal(2, Relief.Step);
        for (var round = 0; round < 6; round++)
        {
            Judge(.02f, seconds: 5);
            Judge(.04f, seconds: .04f); // as when something loads
        }
        Assert.Equal((0, level), (Relief.Step, Quality.Index));
        Judge(.01f, seconds: 11); // time for new poses in every frame
        Assert.Equal((-1, false), (Relief.Step, Quality.WorldWaits));
        Judge(.02f, seconds: 1.1f);
        Assert.Equal(0, Relief.Step);
        Quality.Index = usual;
    });

    static void Judge(float busy, float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += .04f)
            Relief.Judge(busy, .04f);
    }
}
