namespace Mirevo.Client.Framework;

/// <summary>Takes the shape of a mask.</summary>
interface IMasked
{
    MeshMask? Mask { set; }
}
