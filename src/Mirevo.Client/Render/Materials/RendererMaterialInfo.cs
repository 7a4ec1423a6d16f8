namespace Mirevo.Client.Render;

/// <summary>A renderer with the material it came with, and a copy of that while something changes it.</summary>
public class RendererMaterialInfo
{
    Renderer _rdr;
    Material? _defMat;
    Material? _dynMat;

    public Renderer Rdr => _rdr;

    public Material? CurMat => _dynMat is { IsDestroyed: false } ? _dynMat : _defMat;

    /// <summary>The renderer only takes a new one at once while it has no copy.</summary>
    public Material? DefMat
    {
        get => _defMat;
        set
        {
            if (ReferenceEquals(value, _defMat))
                return;
            _defMat = value;
            if (_dynMat is not { IsDestroyed: false })
                _rdr.SharedMaterial = value;
        }
    }

    public void Init(Renderer renderer) => (_rdr, _defMat, _dynMat) = (renderer, renderer.SharedMaterial, null);

    public void Uninit() => DestroyDynMat();

    /// <param name="revert">Gives an existing copy the values of the original.</param>
    public Material GetDynMat(bool revert)
    {
        if (_dynMat is not { IsDestroyed: false })
            _rdr.SharedMaterial = _dynMat = new Material(_defMat!);
        else if (revert)
            _dynMat.CopyFrom(_defMat!);
        return _dynMat;
    }

    public void DestroyDynMat()
    {
        if (_dynMat is { IsDestroyed: false })
        {
            _dynMat.DestroyNow();
            if (!_rdr.IsDestroyed)
                _rdr.SharedMaterial = _defMat;
        }
        _dynMat = null;
    }

    public void Apply(List<RendererMaterialModify> modifies)
    {
        if (modifies.Count == 0)
            DestroyDynMat();
        foreach (var modify in modifies)
            modify.Apply(this);
    }
}
