/*
 * Checks step costs and routes of FindWayGrid on an 8 by 8 grid whose blocked cells come from a
 * callback.
 */
namespace Mirevo.Client.Tests.Tools;

public class FindWayTests
{
    [Fact]
    public void AWayLeadsAroundObstaclesOrThereIsNone()
    {
        // One diagonal step costs 14 and two straight ones 10 apiece: 14 + 2 * 10 = 34.
        Assert.Equal(34, FindWayGrid.GetDistance((0, 0), (3, 1)));
        Assert.Equal(3, Ways().FindWay((0, 0), (3, 1))!.Count);
        Assert.Empty(Ways().FindWay((2, 2), (2, 2))!);

        var around = Ways((1, 0), (1, 1), (1, 2)).FindWay((0, 1), (2, 1))!;
        Assert.Equal(((2, 1), true), (around[^1], around.Contains((1, 3))));
        Assert.Equal([(1, 0)], Ways((1, 0)).FindWay((0, 0), (1, 0))); // whoever stands there is the target
        // The three neighbours of the corner are blocked, which gives null; an empty list means
        // already there.
        Assert.Null(Ways((6, 7), (6, 6), (7, 6)).FindWay((0, 0), (7, 7)));

        static FindWayGrid Ways(params (int, int)[] obstacles) => new(8, 8, (x, y) => obstacles.Contains((x, y)));
    }
}
