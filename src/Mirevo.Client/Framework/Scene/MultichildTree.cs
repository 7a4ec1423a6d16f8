namespace Mirevo.Client.Framework;

/// <summary>Mirrors a part of the scene.</summary>
public class MultichildTree(Node tran)
{
    /// <summary>Number of ancestors of the first mirrored node.</summary>
    public int layer;

    /// <summary>Index among its parent's children.</summary>
    public int index;
    public Node tran = tran;
    public List<MultichildTree> childList = [];

    public void Init()
    {
        GetLayer();
        InsertChildList();
    }

    public int GetLayer()
    {
        layer = 0;
        for (var node = tran.Parent; node != null; node = node.Parent)
            layer++;
        return layer;
    }

    public void InsertChildList()
    {
        for (var i = 0; i < tran.ChildCount; i++)
        {
            var child = new MultichildTree(tran.Child(i)) { index = i };
            childList.Add(child);
            child.InsertChildList();
        }
    }
}
