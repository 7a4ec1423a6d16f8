namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class ColliderTests
{
    static readonly Ray _down = new(new Vector3(0, 5, 0), -Vector3.UnitY);

    [Fact]
    public void RaysHitWhatLiesOnThemNearestFirst()
    {
        using var game = new Game();
        var cell = new Node("cell").Add<BoxCollider>();
        cell.Size = new Vector3(1, 0, 1);
        var figure = new Node("figure").Add<CapsuleCollider>();
        figure.Center = new Vector3(0, .5f, 0);

        var hits = new RayHit[16];
        Assert.Equal(2, Collider.RayCast(_down, 100, -1, hits));
        Assert.Equal(("figure", 4f), (hits[0].Node.Name, hits[0].Distance));
        Assert.Equal(("cell", 5f), (hits[1].Node.Name, hits[1].Distance));
        Assert.Equal(1, Collider.RayCast(_down, 4.5f, -1, hits));
        Assert.Equal("figure", Collider.RayCast(_down)!.Value.Node.Name); // a small buffer keeps the nearest
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(.49f, 0, true)]
    [InlineData(.51f, 0, false)]
    [InlineData(.4f, 45, true)]
    [InlineData(.49f, 45, true)]
    [InlineData(.72f, 45, false)]
    public void BoxesTurnWithTheirNode(float x, float degrees, bool hits)
    {
        using var game = new Game();
        var cell = new Node("cell") { Angles = new Vector3(0, degrees, 0) }.Add<BoxCollider>();
        cell.Size = new Vector3(1, 0, 3);
        Assert.Equal(hits, Collider.RayCast(new Ray(new Vector3(x, 1, 0), -Vector3.UnitY)) != null);
    }

    [Fact]
    public void InactiveOnesAndOtherLayersAreMissedAndMovedOnesFoundAtOnce()
    {
        using var game = new Game();
        var node = new Node("cell") { Layer = 8 };
        node.Add<BoxCollider>();

        Assert.Null(Collider.RayCast(_down, 100, 1 << 5));
        Assert.NotNull(Collider.RayCast(_down, 100, 1 << 8));
        node.Position = new Vector3(3, 0, 0);
        Assert.Null(Collider.RayCast(_down));
        node.Position = Vector3.Zero;
        node.SetActive(false);
        Assert.Null(Collider.RayCast(_down));
        node.SetActive(true);
        Assert.NotNull(Collider.RayCast(_down));
    }
}
