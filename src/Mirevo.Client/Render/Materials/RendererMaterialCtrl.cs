namespace Mirevo.Client.Render;

/// <summary>
/// Changes how a figure is drawn, and puts everything back. Lasting changes add up in their order; one temporary change can lie above
/// them.
/// </summary>
public class RendererMaterialCtrl
{
    static readonly List<RendererMaterialInfo> _tmpRims = [];
    static readonly List<Renderer> _found = [];

    public readonly List<RendererMaterialInfo> Rmis = [];

    readonly List<RendererMaterialModify> _rmms = [];

    /// <summary>A temporary change was applied since the last lasting one.</summary>
    bool _dirty;
    RendererMaterialModify? _tempModify;

    /// <summary>Takes all renderers below a node whose shader begins with one of the names. What it knows already stays as it is.</summary>
    public void Init(Node node, string shaderPrefix, string otherShaderPrefix)
    {
        _tmpRims.AddRange(Rmis);
        Rmis.Clear();
        node.GetAllBelow(_found, includeInactive: true);
        foreach (var renderer in _found)
        {
            var known = _tmpRims.FindIndex(info => ReferenceEquals(info.Rdr, renderer));
            var name = (known < 0 ? renderer.SharedMaterial : _tmpRims[known].DefMat)?.Shader.Name;
            if (name == null
                || !name.StartsWith(shaderPrefix, StringComparison.Ordinal)
                && !name.StartsWith(otherShaderPrefix, StringComparison.Ordinal))
                continue;
            if (known >= 0)
            {
                Rmis.Add(_tmpRims[known]);
                _tmpRims.RemoveAt(known);
                continue;
            }
            var info = ObjectPool<RendererMaterialInfo>.DefaultAlloc();
            info.Init(renderer);
            Rmis.Add(info);
        }
        _found.Clear();
        foreach (var info in _tmpRims)
        {
            info.Uninit();
            ObjectPool<RendererMaterialInfo>.DefaultRecycle(info);
        }
        _tmpRims.Clear();
        _tempModify = null;
    }

    public void Uninit()
    {
        foreach (var info in Rmis)
            info.Uninit();
        _rmms.Clear();
        _tempModify = null;
    }

    public void SetDefaultMaterial(RendererMaterialInfo info, Material material)
    {
        if (ReferenceEquals(info.DefMat, material))
            return;
        info.DefMat = material;
        info.Apply(_rmms);
        _tempModify?.Apply(info);
    }

    public void SetDefaultMaterial(Material material)
    {
        foreach (var info in Rmis)
            SetDefaultMaterial(info, material);
    }

    public void AddModify(RendererMaterialModify modify)
    {
        _rmms.Add(modify);
        ApplyAll();
        _tempModify = null;
    }

    public void RmvModify(RendererMaterialModify modify)
    {
        if (_rmms.Remove(modify))
            ApplyAll();
    }

    public void ClearModify()
    {
        if (_dirty || _rmms.Count > 0)
        {
            _rmms.Clear();
            ApplyAll();
        }
        _tempModify = null;
    }

    /// <param name="isKeep">Remembers it for <see cref="CheckTmpModify"/>.</param>
    public void TmpModify(RendererMaterialModify modify, bool isKeep)
    {
        _dirty = true;
        if (isKeep)
            _tempModify = modify;
        foreach (var info in Rmis)
            modify.Apply(info);
    }

    /// <summary>Takes the remembered temporary change back.</summary>
    public void CheckTmpModify()
    {
        if (_tempModify is not { } modify)
            return;
        foreach (var info in Rmis)
            modify.Remove(info);
        _tempModify = null;
    }

    void ApplyAll()
    {
        _dirty = false;
        foreach (var info in Rmis)
            info.Apply(_rmms);
    }
}
