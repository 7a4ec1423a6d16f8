namespace Mirevo.Client.UI;

/// <summary>Sprites with the same texture, shader and colour share a material, so they are drawn together.</summary>
public static class SharedSpriteMaterial
{
    static readonly Dictionary<(Texture Tex, Shader Shader, string ColorRGBA), Material> _matDict = [];

    internal static int Count => _matDict.Count;

    /// <param name="colorRGBA">Only used to tell materials apart. The caller sets the actual colour.</param>
    public static Material? GetMaterial(Texture? tex, string colorRGBA, Shader? shader)
    {
        if (tex == null || shader == null)
            return null;
        if (!_matDict.TryGetValue((tex, shader, colorRGBA), out var material))
            _matDict[(tex, shader, colorRGBA)] = material = new Material(shader) { Texture = tex };
        return material;
    }

    /// <summary>Destroys all materials after a battle.</summary>
    public static void Clear()
    {
        foreach (var material in _matDict.Values)
            material.DestroyNow();
        _matDict.Clear();
    }
}
