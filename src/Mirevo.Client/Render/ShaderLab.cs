namespace Mirevo.Client.Render;

/// <summary>Finds shaders by name.</summary>
public static class ShaderLab
{
    /// <summary>Null for an unknown name.</summary>
    public static Shader? Find(string? name) => string.IsNullOrEmpty(name) ? null : Shader.Find(name);
}
