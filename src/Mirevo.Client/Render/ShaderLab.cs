namespace Mirevo.Client.Render;

/// <summary>Programs by name.</summary>
public static class ShaderLab
{
    /// <summary>Null for an unknown name.</summary>
    [Pending]
    public static Shader? Find(string? name) => string.IsNullOrEmpty(name) ? null : Shader.Find(name);
}
