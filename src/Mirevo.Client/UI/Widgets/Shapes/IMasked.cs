namespace Mirevo.Client.UI;

/// <summary>An object that gets its shape from a mask.</summary>
interface IMasked
{
    MeshMask? Mask { set; }
}
