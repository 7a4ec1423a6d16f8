namespace Mirevo.Client.Render;

/// <summary>Programs by name.</summary>
public static class ShaderLab
{
    /// <summary>Forgets the programs that were found, for new ones.</summary>
    [Pending]
    public static void Reload() { }

    /// <summary>Null for an unknown name.</summary>
    [Pending]
    public static Shader? Find(string? name) => string.IsNullOrEmpty(name) ? null : Shader.Find(name);
}
