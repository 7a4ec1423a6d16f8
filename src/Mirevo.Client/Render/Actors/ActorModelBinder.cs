/*
 * Searches the node tree of a figure by name and keeps what it finds. Rebind fills the fixed
 * fields, at waking if HudNode is still empty and whenever it is called, while TryGetNode looks up
 * names on demand through its own dictionary. Both rest on RecursivelyFindNode, which is static
 * and so needs no binder. The fields are not checked again after Rebind, so exchanged nodes need
 * another call; TryGetNode does check its entries.
 */
namespace Mirevo.Client.Render;

/// <summary>Finds the attachment points of a figure.</summary>
public class ActorModelBinder : Component
{
    public const string HudNodePath = "m_buff";
    public const string HeadNodePath = "e_head";
    public const string BodyNodePath = "e_spine";
    public const string HandNode1Path = "e_hand_l";
    public const string HandNode2Path = "e_hand_r";
    public const string WeaponAttachNode1Path = "p_hand_l";
    public const string WeaponAttachNode2Path = "p_hand_r";
    public const string WeaponEftNode1Path = "e_w_01";
    public const string WeaponEftNode2Path = "e_w_02";

    /// <summary>Where a player dresses their figure.</summary>
    public const string DecorateMountNodePath = "p_mount";
    public const string DecorateBodyNodePath = "p_bady";
    public const string DecorateWeaponNodePath = "p_weapon01";

    /// <summary>All are null until <see cref="Rebind"/>, and those that the figure lacks stay so.</summary>
    public Animator? Anim;
    public Node? HudNode;
    public Node? HeadNode;
    public Node? BodyNode;
    public Node? HandNode1;
    public Node? HandNode2;
    public Node? WeaponNode1;
    public Node? WeaponNode2;
    public Node? WeaponEftNode1;
    public Node? WeaponEftNode2;

    readonly Dictionary<string, Node> _cacheNodeMap = [];

    public enum DecorateNodeType { None, BodyNode, WeaponNode, MountNode }

    /// <summary>The node itself or one below it.</summary>
    public static Node? RecursivelyFindNode(Node node, string name)
    {
        // Tests the node before its children and goes depth first, so of two nodes with the same
        // name the first in child order wins.
        if (node.Name == name)
            return node;
        foreach (var child in node.Children)
            if (RecursivelyFindNode(child, name) is { } found)
                return found;
        return null;
    }

    public void Rebind()
    {
        Anim = Get<Animator>();
        HudNode = RecursivelyFindNode(Node, HudNodePath);
        HeadNode = RecursivelyFindNode(Node, HeadNodePath);
        BodyNode = RecursivelyFindNode(Node, BodyNodePath);
        HandNode1 = RecursivelyFindNode(Node, HandNode1Path);
        HandNode2 = RecursivelyFindNode(Node, HandNode2Path);
        WeaponNode1 = RecursivelyFindNode(Node, WeaponAttachNode1Path);
        WeaponNode2 = RecursivelyFindNode(Node, WeaponAttachNode2Path);
        WeaponEftNode1 = RecursivelyFindNode(Node, WeaponEftNode1Path);
        WeaponEftNode2 = RecursivelyFindNode(Node, WeaponEftNode2Path);
    }

    /// <summary>Searches only once for each name, as long as the node stays on the figure.</summary>
    public Node? TryGetNode(string name)
    {
        if (_cacheNodeMap.TryGetValue(name, out var known))
        {
            // A remembered node may since have been destroyed or moved to another parent; its
            // entry is then dropped and the search starts afresh.
            if (known is { IsDestroyed: false } && known.IsSelfOrBelow(Node))
                return known;
            _cacheNodeMap.Remove(name);
        }
        // A miss is not remembered, so a node added later is found, at the price of a full search
        // on each failing call.
        if (RecursivelyFindNode(Node, name) is not { } found)
            return null;
        return _cacheNodeMap[name] = found;
    }

    protected override void HookWake()
    {
        // HudNode serves as the sign that the fields are filled; if it is set already, none of
        // them is touched.
        if (HudNode == null)
            Rebind();
    }
}
