namespace Mirevo.Client.UI;

public enum EShaderType
{
    /// <summary>A single colour.</summary>
    Mesh3d,
    /// <summary>A gradient from top to bottom.</summary>
    Mesh3d_Lerp,
    /// <summary>Divided into segments.</summary>
    Mesh3d_Division,
}
