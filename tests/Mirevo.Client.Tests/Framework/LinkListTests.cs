/*
 * Checks three linked lists, mainly how each deals with removal during a walk. LinkList and
 * IndexableLinkList refuse it, while SafeLinkList only marks the node and unlinks it in
 * ProcessDelayRemove. The tests also pin which slots or nodes are used again.
 */
namespace Mirevo.Client.Tests.Framework;

public class LinkListTests
{
    [Fact]
    public void LinkListRefusesRemovalsWhileItIsWalked()
    {
        var list = new LinkList<LinkData<int>>();
        for (var i = 1; i <= 4; i++)
            list.Add(new LinkData<int> { Data = i });
        list.Insert(new LinkData<int> { Data = 0 }, list.First);
        list.Foreach(node => Assert.False(list.Remove(node)));
        // The throwing callback must not leave the list locked, or the RemoveWhere that follows
        // would be refused.
        Assert.Throws<InvalidOperationException>(() => list.InvForeach(_ => throw new InvalidOperationException()));
        Assert.True(list.RemoveWhere(node => node.Data % 2 == 0));
        Assert.Equal([1, 3], list.Select(node => node.Data));
        Assert.Equal(3, list.Last!.Data);
        // Nodes are already unlinked when the callback gets them, so it may put them into another
        // list.
        list.Clear(node => Assert.True(node is { Prev: null, Next: null }));
        Assert.True(list.Empty && list.Last == null);
    }

    [Fact]
    public void SafeListTakesMarkedLinksOutAfterwards()
    {
        var list = new SafeLinkList<string>();
        var names = new[] { "a", "b", "c", "d" };
        // Add puts new nodes at the front, so the names go in backwards to read a, b, c, d.
        foreach (var name in names.Reverse())
            list.Add(name);
        var first = list.Nodes;
        list.Remove(names[0]);
        list.Remove(names[2]);
        Assert.Equal("abcd", Names(list, marked: true));
        list.ProcessDelayRemove();
        Assert.Equal("bd", Names(list));
        // The node that held a is used again for e instead of a new one being made.
        Assert.Same(first, list.Add("e"));
    }

    [Fact]
    public void IndexableListKeepsSlotsAndOrder()
    {
        var list = new IndexableLinkList<Item>(3);
        var items = Enumerable.Range(0, 8).Select(i => new Item(i)).ToArray();
        foreach (var item in items)
            Assert.True(list.Add(item));
        Assert.Equal(16, list.Capicity);
        Assert.Equal(Enumerable.Range(0, 8), items.Select(item => item.Index));

        // A slot beyond the capacity makes the list grow. A taken slot and null are refused.
        Assert.True(list.Add(new Item(20), 40));
        Assert.False(list.Add(new Item(21), 40) || list.Add(null));
        Assert.True(list.Remove(items[0]) && list.Remove(items[4]));
        Assert.False(list.Remove(items[4]));
        Expect(1, 2, 3, 5, 6, 7, 20);
        // Both neighbours skip the freed item 4. GetLast means the one before, not the end of the
        // list.
        Assert.Equal((5, 5), (list.GetNext(items[3])!.Name, list.GetLast(items[6])!.Name));

        var asked = new List<int>();
        // The test removes the first, a middle and the last item, and each item must still be
        // asked exactly once and in order.
        list.RemoveWhere(item =>
        {
            asked.Add(item.Name);
            return item.Name is 1 or 6 or 20;
        });
        Assert.Equal([1, 2, 3, 5, 6, 7, 20], asked);
        for (var i = 30; i < 75; i++)
            list.Add(new Item(i));
        Expect([2, 3, 5, 7, .. Enumerable.Range(30, 45)]);

        list.Foreach(item => Assert.False(list.Remove(item)));
        list.Clear(resetLink: true);
        // After the reset the numbering starts again, and an item that was removed earlier can be
        // added and gets slot 0.
        Assert.True(list.Empty && list.Add(items[0]) && items[0].Index == 0);

        void Expect(params int[] names) => Assert.Equal(names, list.Select(item => item.Name));
    }

    static string Names(SafeLinkList<string> list, bool marked = false)
    {
        var names = "";
        for (var node = list.Nodes; node != null; node = node.Next)
            if (marked || !node.Removed)
                names += node.Data;
        return names;
    }

    class Item(int name) : Indexable
    {
        public int Name => name;
    }
}
