namespace Mirevo.Client.UI;

/// <summary>Changed copies of materials, by the original and a name for the change.</summary>
public static class SharedMaterialMapper
{
    static readonly Dictionary<(Material Source, string Key), Material> _matDict = [];

    /// <summary>The copies created here, which also have to be destroyed here.</summary>
    static readonly List<Material> _createMaterials = [];

    /// <returns>True if the copy is new and the caller still has to change it.</returns>
    public static bool GetOrCreateMat(Material? source, string? key, out Material? mat)
    {
        mat = GetMat(source, key);
        if (mat is not null || source == null || key is null)
            return false;
        _createMaterials.Add(_matDict[(source, key)] = mat = new Material(source));
        return true;
    }

    public static Material? GetMat(Material? source, string? key) =>
        source == null || key is null ? null : _matDict.GetValueOrDefault((source, key));

    /// <summary>The caller still owns the material.</summary>
    public static void AddMat(Material? source, string? key, Material mat)
    {
        if (source != null && key is not null)
            _matDict[(source, key)] = mat;
    }

    public static void Clear()
    {
        foreach (var material in _createMaterials)
            material.DestroyNow();
        _createMaterials.Clear();
        _matDict.Clear();
    }
}
