namespace Mirevo.Client.Battle;

/// <summary>A thorn of a figure.</summary>
[Authored]
public class JingjiInfo
{
    public string boneName = "";

    /// <summary>From the bone.</summary>
    public Vector3 localPosition;

    /// <summary>Where it points.</summary>
    public Vector3 forward = Vector3.UnitZ;
}
