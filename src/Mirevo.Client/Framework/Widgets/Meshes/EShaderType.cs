namespace Mirevo.Client.Framework;

public enum EShaderType
{
    /// <summary>In one colour.</summary>
    Mesh3d,
    /// <summary>From one colour at the top to another at the bottom.</summary>
    Mesh3d_Lerp,
    /// <summary>Cut into pieces.</summary>
    Mesh3d_Division,
}
