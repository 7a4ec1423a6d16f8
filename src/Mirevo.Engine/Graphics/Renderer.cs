namespace Mirevo.Engine;

/// <summary>Base of everything that draws itself into the world.</summary>
public abstract class Renderer : Component, IDrawn
{
    [Authored] int _sortRank = SortLayers.RankOf(SortLayers.Default);
    [Authored] int _sortOrder;
    [Authored] Material?[] _materials = [];
    [Authored] bool _castsShadows = true, _receivesShadows = true, _isScenery;

    PropertyBlock? _block;

    /// <summary>One of <see cref="SortLayers.Names"/>.</summary>
    public string SortLayer { get => SortLayers.Names[_sortRank]; set => _sortRank = SortLayers.RankOf(value); }

    public int SortOrder { get => _sortOrder; set => _sortOrder = value; }

    /// <summary>As it is for all who use it.</summary>
    public Material? SharedMaterial
    {
        get => _materials.Length > 0 ? _materials[0] : null;
        set
        {
            if (_materials.Length == 0)
                _materials = [value];
            else
                _materials[0] = value;
            OwnsFirst = false;
        }
    }

    public Material?[] SharedMaterials
    {
        get => _materials;
        set
        {
            _materials = value;
            OwnsFirst = false;
        }
    }

    /// <summary>This renderer's own: the first read copies the shared one. Whoever reads it destroys it.</summary>
    public Material? Material
    {
        get
        {
            if (OwnsFirst || SharedMaterial is not { IsDestroyed: false } shared)
                return SharedMaterial;
            _materials = [.. _materials];
            OwnsFirst = true;
            return _materials[0] = new Material(shared);
        }
        set => SharedMaterial = value;
    }

    /// <summary>Never moves nor changes: cameras may keep its picture and draw it only once.</summary>
    public bool IsScenery { get => _isScenery; set => _isScenery = value; }

    /// <summary>Around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    public bool CastsShadows { get => _castsShadows; set => _castsShadows = value; }
    public bool ReceivesShadows { get => _receivesShadows; set => _receivesShadows = value; }

    /// <summary>Which of <see cref="RenderSettings.Lightmaps"/> lies on a mesh with a texture; −1 for none.</summary>
    public int LightmapIndex { get; set; } = -1;

    /// <summary>Scale and offset of the mesh's second coordinates on it.</summary>
    public Vector4 LightmapTransform { get; set; } = new(1, 1, 0, 0);

    int IDrawn.Layer => Node.Layer;
    int IDrawn.SortRank => _sortRank;
    int? IDrawn.SceneryState =>
        _isScenery
            ? HashCode.Combine(GetHashCode(), Node.Version, PartsVersion, SharedMaterial?.Values.Version, _block?.Values.Version) : null;
    public virtual int Queue => SharedMaterial?.Queue ?? Shader.Solid;

    public virtual bool IsFigure => false;

    internal PropertyBlock? Block => _block;

    /// <summary>Draws it among the controls of a canvas. Cameras leave it out.</summary>
    internal FigureSlot? Slot { get; set; }

    bool OwnsFirst { get; set; }

    /// <summary>Copies the block; null or an empty one leaves the material as it is.</summary>
    public void SetBlock(PropertyBlock? values)
    {
        if (values == null || values.IsEmpty)
        {
            _block = null;
            return;
        }
        _block ??= new PropertyBlock();
        _block.Clear();
        _block.Values.AddAll(values.Values);
    }

    /// <summary>Fills a block with what this renderer has, so that one value can change and the rest stay.</summary>
    public void GetBlock(PropertyBlock into)
    {
        into.Clear();
        if (_block != null)
            into.Values.AddAll(_block.Values);
    }

    public virtual bool IsSeenBy(DrawView view) => Slot is null && view.Sees(Bounds);

    public virtual float DistanceFrom(DrawView view) => view.DistanceTo(Node.Position);

    public abstract void Draw(DrawView view);

    /// <summary>Changes when something moves that it draws beside its own node.</summary>
    private protected virtual int PartsVersion => 0;

    protected override void HookEnable() => DrawList.World.Add(this);

    protected override void HookDisable() => DrawList.World.Remove(this);
}
