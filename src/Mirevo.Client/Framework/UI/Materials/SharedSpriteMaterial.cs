namespace Mirevo.Client.Framework;

/// <summary>One material for all sprites of a texture, a shader and a colour, so that they are drawn together.</summary>
public static class SharedSpriteMaterial
{
    static readonly Dictionary<(Texture Tex, Shader Shader, string ColorRGBA), Material> _matDict = [];

    /// <param name="colorRGBA">Only tells materials apart; their colour is up to the caller.</param>
    public static Material? GetMaterial(Texture? tex, string colorRGBA, Shader? shader)
    {
        if (tex == null || shader == null)
            return null;
        if (!_matDict.TryGetValue((tex, shader, colorRGBA), out var material))
            _matDict[(tex, shader, colorRGBA)] = material = new Material(shader) { Texture = tex };
        return material;
    }

    /// <summary>Ends them all: the battle that showed them is over.</summary>
    public static void Clear()
    {
        foreach (var material in _matDict.Values)
            material.DestroyNow();
        _matDict.Clear();
    }
}
