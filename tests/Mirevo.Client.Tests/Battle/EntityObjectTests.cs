/*
 * Checks how objects and scene nodes are tied to entities. ArrayHash and
 * EntityComponentObjectManager give out handles for stored objects and notice outdated ones.
 * SceneObjectEntityEx gives a node an entity that ends when the node is switched off, while the
 * entity of EntityComponentData is only hidden until the node is destroyed. TransformAccessArrayEx
 * gathers the nodes of a query and follows its changes.
 */
namespace Mirevo.Client.Tests.Battle;

[Collection(nameof(Game))]
public class EntityObjectTests : IDisposable
{
    readonly GameContent _content = new();
    /// <summary>
    /// Field initialisers run in the order of the text, so World.Default is read after GameContent
    /// has been built.
    /// </summary>
    readonly World _world = World.Default!;

    public void Dispose() => _content.Dispose();

    [Fact]
    public void AStaleHandleIsNoticed()
    {
        var table = new ArrayHash<string>(0);
        var (a, b) = (table.AddItem("a"), table.AddItem("b"));
        // A handle has the slot in its upper 32 bits and the slot's version in the lower ones:
        // slot 0 and slot 1, both at version 0.
        Assert.Equal((0ul, 1ul << 32), (a, b));

        Assert.True(table.RemoveItem(a, true));
        Assert.False(table.Exists(a) || table.RemoveItem(a, false));
        // A freed slot keeps its item and version until it is taken again, so reading still works
        // although Exists already says no.
        Assert.Equal("a", table[a]);
        Assert.Equal("Arrayhash repeat remove error!", Assert.Throws<InvalidOperationException>(() => table.RemoveItem(a, true)).Message);

        // "c" takes the freed slot 0 at version 1, which gives handle 1. From now on the old
        // handle 0 fails, and the message shows both versions, 0 and 1.
        Assert.Equal(1ul, table.AddItem("c"));
        Assert.Equal("Arrayhash check error!0 1", Assert.Throws<InvalidOperationException>(() => table[a]).Message);
        // The false only tolerates a slot that is already free; a wrong version throws all the
        // same.
        Assert.Equal("Arrayhash check error!", Assert.Throws<InvalidOperationException>(() => table.RemoveItem(a, false)).Message);

        table.Clear();
        var again = table.AddItem("d");
        // Clear must not bring old handles back to life, whichever slot "d" gets.
        Assert.False(table.Exists(a) || table.Exists(1) || table.Exists(b));
        Assert.Equal("d", table[again]);
        for (var i = 0; i < 10; i++)
            table.AddItem("more");
        // Eleven items are stored, so size is the room of the table and not the count.
        Assert.Equal(16, table.size);
    }

    [Fact]
    public void HandleZeroStaysNone()
    {
        var objects = EntityComponentObjectManager.instance;
        var handle = objects.Push(this);
        // ArrayHash gives 0 as its first handle, but here 0 means no object and must not be handed
        // out.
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

        var entity = SceneObjectEntityEx.EntityOnEnableImediate(link, _world.Entities);
        Assert.Same(part, _world.Entities.GetObject<Part>(entity));
        Assert.Same(node, _world.Entities.GetObject<Node>(entity));
        // The link is not among the entity's objects by itself; AddOrGetComponentObject has to
        // enter it first.
        Assert.Null(_world.Entities.GetObject<SceneObjectEntityEx>(entity));
        Assert.Same(link, _world.Entities.AddOrGetComponentObject<SceneObjectEntityEx>(entity));
        Assert.Same(link, _world.Entities.GetObject<SceneObjectEntityEx>(entity));

        node.SetActive(false);
        Assert.False(_world.Entities.Exists(entity));
        Assert.Equal(default, link.Entity);
    }

    [Fact]
    public void AnEntityThatRefersToItsNodeIsHiddenWhileTheNodeIs()
    {
        var node = new Node("grass");
        var data = node.Add<EntityComponentData>();
        node.SetActive(false);
        node.SetActive(true); // asks for one entity only
        var shown = _world.Find().With<EntityComponentObjectIndex<Node>>().Build();
        _content.Game.Run();
        Assert.Equal(1, shown.Count);
        Assert.Same(node, _world.Entities.GetComponentObject<Node>(data.Entity));

        node.SetActive(false);
        _content.Game.Run();
        // The query no longer finds the entity, yet it exists, so the same one can come back when
        // the node is switched on.
        Assert.True(shown.IsEmpty && _world.Entities.Exists(data.Entity));
        node.SetActive(true);
        _content.Game.Run();
        Assert.Equal(1, shown.Count);

        node.DestroyNow();
        _content.Game.Run();
        Assert.False(_world.Entities.Exists(data.Entity));
    }

    [Fact]
    public void TheNodesOfAQueryAreGatheredWhenItChanges()
    {
        var nodes = new[] { new Node("a"), new Node("b"), new Node("c") };
        var entities =
            nodes.Select(node => SceneObjectEntityEx.EntityOnEnableImediate(node.Add<SceneObjectEntityEx>(), _world.Entities)).ToArray();
        using var array = new TransformAccessArrayEx(_world.Find().With<Node>().Build());
        Assert.Equal(["a", "b", "c"], Names(array));

        _world.Entities.SetComponentObject(entities[1], typeof(Node), nodes[0]);
        _world.Entities.Destroy(entities[0]);
        // The last entity moves into the place of the destroyed first one, so "c" comes first. The
        // second entity stays where it was and now has node "a".
        Assert.Equal(["c", "a"], Names(array));

        static IEnumerable<string> Names(NodeArray nodes) => Enumerable.Range(0, nodes.Length).Select(i => nodes[i]!.Name).ToArray();
    }

    sealed class Part : Component;
}
