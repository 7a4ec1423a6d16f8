namespace Mirevo.Client.Tests.Battle;

[Collection(nameof(Game))]
public class EntityObjectTests : IDisposable
{
    readonly GameContent content = new();
    readonly World world = World.Default!;

    public void Dispose() => content.Dispose();

    [Fact]
    public void AStaleHandleIsNoticed()
    {
        var table = new ArrayHash<string>(0);
        var (a, b) = (table.AddItem("a"), table.AddItem("b"));
        Assert.Equal((0ul, 1ul << 32), (a, b));

        Assert.True(table.RemoveItem(a, true));
        Assert.False(table.Exists(a) || table.RemoveItem(a, false));
        Assert.Equal("a", table[a]);
        Assert.Equal("Arrayhash repeat remove error!", Assert.Throws<InvalidOperationException>(() => table.RemoveItem(a, true)).Message);

        Assert.Equal(1ul, table.AddItem("c"));
        Assert.Equal("Arrayhash check error!0 1", Assert.Throws<InvalidOperationException>(() => table[a]).Message);
        Assert.Equal("Arrayhash check error!", Assert.Throws<InvalidOperationException>(() => table.RemoveItem(a, false)).Message);

        table.Clear();
        var again = table.AddItem("d");
        Assert.False(table.Exists(a) || table.Exists(1) || table.Exists(b));
        Assert.Equal("d", table[again]);
        for (var i = 0; i < 10; i++)
            table.AddItem("more");
        Assert.Equal(16, table.size);
    }

    [Fact]
    public void HandleZeroStaysNone()
    {
        var objects = EntityComponentObjectManager.instance;
        var handle = objects.Push(this);
        Assert.NotEqual(0ul, handle);
        Assert.Null(objects.GetObjectByHandle(0));
        Assert.Null(objects.GetObjectByHandle<string>(handle));
        Assert.Same(this, objects.GetObjectByHandleAndRemove<EntityObjectTests>(handle));
        Assert.Throws<InvalidOperationException>(() => objects.GetObjectByHandleAndRemove(handle));
    }

    [Fact]
    public void ANodeHasItsEntityAsLongAsItIsActive()
    {
        var node = new Node("piece");
        var part = node.Add<Part>();
        var link = node.Add<SceneObjectEntityEx>();

        var entity = SceneObjectEntityEx.EntityOnEnableImediate(link, world.Entities);
        Assert.Same(part, world.Entities.GetObject<Part>(entity));
        Assert.Same(node, world.Entities.GetObject<Node>(entity));
        Assert.Null(world.Entities.GetObject<SceneObjectEntityEx>(entity));
        Assert.Same(link, world.Entities.AddOrGetComponentObject<SceneObjectEntityEx>(entity));
        Assert.Same(link, world.Entities.GetObject<SceneObjectEntityEx>(entity));

        node.SetActive(false);
        Assert.False(world.Entities.Exists(entity));
        Assert.Equal(default, link.Entity);
    }

    [Fact]
    public void AnEntityThatRefersToItsNodeIsHiddenWhileTheNodeIs()
    {
        var node = new Node("grass");
        var data = node.Add<EntityComponentData>();
        node.SetActive(false);
        node.SetActive(true); // asks for one entity only
        var shown = world.Find().With<EntityComponentObjectIndex<Node>>().Build();
        content.Game.Run();
        Assert.Equal(1, shown.Count);
        Assert.Same(node, world.Entities.GetComponentObject<Node>(data.Entity));

        node.SetActive(false);
        content.Game.Run();
        Assert.True(shown.IsEmpty && world.Entities.Exists(data.Entity));
        node.SetActive(true);
        content.Game.Run();
        Assert.Equal(1, shown.Count);

        node.DestroyNow();
        content.Game.Run();
        Assert.False(world.Entities.Exists(data.Entity));
    }

    [Fact]
    public void TheNodesOfAQueryAreGatheredWhenItChanges()
    {
        var nodes = new[] { new Node("a"), new Node("b"), new Node("c") };
        var entities =
            nodes.Select(node => SceneObjectEntityEx.EntityOnEnableImediate(node.Add<SceneObjectEntityEx>(), world.Entities)).ToArray();
        using var array = new TransformAccessArrayEx(world.Find().With<Node>().Build());
        Assert.Equal(["a", "b", "c"], Names(array));

        world.Entities.SetComponentObject(entities[1], typeof(Node), nodes[0]);
        world.Entities.Destroy(entities[0]);
        Assert.Equal(["c", "a"], Names(array));

        static IEnumerable<string> Names(NodeArray nodes) => Enumerable.Range(0, nodes.Length).Select(i => nodes[i]!.Name).ToArray();
    }

    sealed class Part : Component;
}
