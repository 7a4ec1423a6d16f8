namespace Mirevo.Client.Render;

/// <summary>
/// Lets several parts of the game change the look of one renderer without undoing each other's changes. Nothing is seen before
/// <see cref="Flush"/>.
/// </summary>
public class RendererMpbWrapper : Component
{
    readonly Dictionary<string, MpbItem> _propDict = [];
    readonly PropertyBlock _mpb = new();
    Renderer? _rdr;

    /// <summary>A removed value is still in the block.</summary>
    bool _needReset;
    bool _dirty;

    /// <summary>Adds one if the node has none.</summary>
    public static RendererMpbWrapper Get(Node node) => node.GetOrAdd<RendererMpbWrapper>();

    public void SetProperty(string name, float value) => Set<MpbFloat, float>(name, value);

    public void SetProperty(string name, Vector4 value) => Set<MpbVector, Vector4>(name, value);

    public void SetProperty(string name, Color value) => Set<MpbColor, Color>(name, value);

    public void SetProperty(string name, Matrix4x4 value) => Set<MpbMatrix, Matrix4x4>(name, value);

    public void SetProperty(string name, Texture value) => Set<MpbTexture, Texture>(name, value);

    /// <summary>Another array is another value; one that was written over is not.</summary>
    public void SetProperty(string name, float[] value) => Set<MpbFloatArray, float[]>(name, value);

    /// <inheritdoc cref="SetProperty(string, float[])"/>
    public void SetProperty(string name, Vector4[] value) => Set<MpbVectorArray, Vector4[]>(name, value);

    /// <inheritdoc cref="SetProperty(string, float[])"/>
    public void SetProperty(string name, Matrix4x4[] value) => Set<MpbMatrixArray, Matrix4x4[]>(name, value);

    public void RemoveProperty(string name)
    {
        if (_propDict.Remove(name))
            _dirty = _needReset = true;
    }

    public void ClearProperty()
    {
        _propDict.Clear();
        _mpb.Clear();
        (_dirty, _needReset) = (true, false);
    }

    public void Flush()
    {
        if (!_dirty)
            return;
        _dirty = false;
        if (_needReset)
        {
            _needReset = false;
            _mpb.Clear();
            foreach (var item in _propDict.Values)
                item.Apply(_mpb);
        }
        if (_rdr is { IsDestroyed: false })
            _rdr.SetBlock(_propDict.Count > 0 ? _mpb : null);
    }

    protected override void HookWake() => _rdr = Get<Renderer>();

    void Set<TItem, T>(string name, T value) where TItem : MpbItem<T>, new()
    {
        if (_propDict.GetValueOrDefault(name) is not TItem item)
            _propDict[name] = item = new TItem { Name = name };
        else if (EqualityComparer<T>.Default.Equals(item.Value, value))
            return;
        item.Value = value;
        item.Apply(_mpb);
        _dirty = true;
    }
}
