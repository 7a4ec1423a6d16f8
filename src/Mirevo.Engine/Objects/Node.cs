namespace Mirevo.Engine;

/// <summary>A scene object and its place in one: a name, a position under a parent, and components that make it something.</summary>
public partial class Node : EngineObject
{
    readonly List<Node> _children = [];
    Node? _parent;
    bool _activeSelf = true;
    bool _isGameRoot;

    /// <summary>A new node is active at once. Without a parent it stands by itself in the running game.</summary>
    public Node(string name = "Node", Node? parent = null) : this(name, parent, inGame: parent is null) { }

    /// <param name="inGame">A root outside the game is a model for copies: nothing below it ever wakes.</param>
    internal Node(string name, Node? parent, bool inGame)
    {
        Name = name;
        InitPlace();
        if (parent is not null)
            Join(parent);
        else if (inGame)
            JoinGame();
        ActiveInTree = parent?.ActiveInTree ?? inGame;
    }

    /// <summary>Its own switch. It is active when all its ancestors are, too: <see cref="ActiveInTree"/>.</summary>
    public bool ActiveSelf => _activeSelf;

    public bool ActiveInTree { get; private set; }

    /// <summary>0 to 31; cameras and rays choose by it.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    public Node? Parent { get => _parent; set => SetParent(value); }

    public Node Root => _parent?.Root ?? this;

    public int ChildCount => _children.Count;

    /// <summary>In order; later ones are drawn above earlier ones.</summary>
    public IReadOnlyList<Node> Children => _children;

    public int SiblingIndex
    {
        get => _parent?._children.IndexOf(this) ?? Scenes.IndexOf(this);
        set => MoveAmongSiblings(value);
    }

    /// <summary>Names from the root to here, for messages.</summary>
    public string Path => _parent == null ? Name : $"{_parent.Path}/{Name}";

    public Node Child(int index) => _children[index];

    public void SetFirst() => MoveAmongSiblings(0);

    public void SetLast() => MoveAmongSiblings(int.MaxValue);

    /// <summary>Runs all hooks that follow from it before it returns.</summary>
    public void SetActive(bool active)
    {
        if (_activeSelf == active || IsDestroyed)
            return;
        _activeSelf = active;
        Refresh(_parent?.ActiveInTree ?? _isGameRoot);
    }

    /// <param name="keepWorld">Keeps the place in the world; otherwise the place relative to the parent.</param>
    public void SetParent(Node? newParent, bool keepWorld = true)
    {
        if (IsDestroyed || ReferenceEquals(_parent, newParent))
            return;
        if (newParent is { IsDestroyed: true })
            newParent = null;
        if (newParent is not null && newParent.IsSelfOrBelow(this))
            throw new InvalidOperationException($"'{Path}' can't move into itself ('{newParent.Path}').");

        var (position, rotation, scale) = (Position, Rotation, Scale);
        Leave();
        if (newParent is not null)
            Join(newParent);
        else
            JoinGame();
        PlaceUnderNewParent();
        if (keepWorld)
        {
            Scale = scale;
            Rotation = rotation;
            Position = position;
        }
        Refresh(_parent?.ActiveInTree ?? true);
        TellParentChanged();
    }

    /// <summary>
    /// A second tree like this one, named "… (Clone)". Its place is this one's, taken as relative to the new parent.
    /// All hooks of waking have run when the call returns.
    /// </summary>
    public Node Copy(Node? newParent = null)
    {
        var copy = Copier.Copy(this);
        copy.Name = Name + "(Clone)";
        copy.Enter(newParent);
        return copy;
    }

    /// <summary>Brings a tree that was made outside the game into it.</summary>
    internal void Enter(Node? newParent)
    {
        if (newParent is not null)
            Join(newParent);
        else
            JoinGame();
        PlaceUnderNewParent();
        Refresh(_parent?.ActiveInTree ?? true);
    }

    public bool IsSelfOrBelow(Node ancestor)
    {
        for (var node = this; node is not null; node = node._parent)
            if (ReferenceEquals(node, ancestor))
                return true;
        return false;
    }

    /// <summary>A child by name, or a descendant by names with slashes between them; inactive ones too.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            if (name is "..")
                node = node._parent;
            else
                node = node.ChildNamed(name);
            if (node is null)
                return null;
        }
        return node;
    }

    public void SetLayer(int layer, bool withDescendants)
    {
        Layer = layer;
        if (!withDescendants)
            return;
        foreach (var child in _children)
            child.SetLayer(layer, true);
    }

    /// <summary>Wakes all active descendants without beginning them, for code that needs its parts ready before its own turn.</summary>
    public void WakeBelow() => Life.WakeBelow(this);

    /// <summary>Rises with every change in the shape of the tree from here downwards.</summary>
    internal uint TreeVersion { get; private set; }

    internal override void DestroySoon()
    {
        if (!IsDestroyed)
            Life.DestroyInQuiet(this);
    }

    internal override void DestroyAtOnce()
    {
        if (IsDestroyed)
            return;
        if (ActiveInTree)
        {
            SetInactiveBelow();
            Life.Deactivate(this);
        }
        EndBelow();
        Leave();
        DieBelow();
    }

    /// <summary>Hooks of teardowns run while everything still lives, so that a window reaches its controls.</summary>
    void EndBelow()
    {
        foreach (var component in new SteadyWalk<Component>(_components))
            Life.End(component);
        foreach (var child in new SteadyWalk<Node>(_children))
            if (ReferenceEquals(child._parent, this))
                child.EndBelow(); // a teardown may save some
    }

    void DieBelow()
    {
        IsDestroyed = true;
        foreach (var component in new SteadyWalk<Component>(_components))
            component.MarkDead();
        foreach (var child in new SteadyWalk<Node>(_children))
            child.DieBelow();
    }

    void Join(Node newParent)
    {
        _parent = newParent;
        newParent._children.Add(this);
        newParent.TouchTree();
    }

    void JoinGame()
    {
        _isGameRoot = true;
        Scenes.AddRoot(this);
    }

    void Leave()
    {
        if (_isGameRoot)
            Scenes.RemoveRoot(this);
        _isGameRoot = false;
        _parent?._children.Remove(this);
        _parent?.TouchTree();
        _parent = null;
    }

    void MoveAmongSiblings(int index)
    {
        if (_parent is null)
        {
            Scenes.MoveRoot(this, index);
            return;
        }
        var siblings = _parent._children;
        var old = siblings.IndexOf(this);
        index = Math.Clamp(index, 0, siblings.Count - 1);
        if (old == index)
            return;
        siblings.RemoveAt(old);
        siblings.Insert(index, this);
        _parent.TouchTree();
    }

    /// <summary>Flags first, hooks second: a hook sees the tree as it is now.</summary>
    void Refresh(bool parentActive)
    {
        var active = parentActive && _activeSelf;
        if (ActiveInTree == active)
            return;
        TouchTree();
        if (active)
        {
            SetActiveBelow();
            Life.Activate(this);
        }
        else
        {
            SetInactiveBelow();
            Life.Deactivate(this);
        }
    }

    void SetActiveBelow()
    {
        ActiveInTree = true;
        foreach (var child in _children)
            if (child._activeSelf)
                child.SetActiveBelow();
    }

    void SetInactiveBelow()
    {
        ActiveInTree = false;
        foreach (var child in _children)
            if (child.ActiveInTree)
                child.SetInactiveBelow();
    }

    Node? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    void TellParentChanged()
    {
        foreach (var component in new SteadyWalk<Component>(_components))
            Life.Call(component, Component.Hooks.ParentChanged, "parent changed");
        foreach (var child in new SteadyWalk<Node>(_children))
            child.TellParentChanged();
    }

    /// <summary>A node or component below was added, removed, moved or switched: whoever keeps a list of the tree makes it anew.</summary>
    internal void TouchTree()
    {
        for (var node = this; node is not null; node = node._parent)
            node.TreeVersion++;
    }
}
