/*
 * Binds each kind of value to the PropertyBlock.Set call that takes it, so RendererMpbWrapper can
 * replay a mix of items by calling Apply alone.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Client.Render;

public class MpbFloat : MpbItem<float>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}

/// <summary>
/// Value is the caller's array, not a copy: a later Apply reads what it holds by then.
/// </summary>
public class MpbFloatArray : MpbItem<float[]>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}

public class MpbVector : MpbItem<Vector4>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}

public class MpbVectorArray : MpbItem<Vector4[]>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}

public class MpbColor : MpbItem<Color>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}

/// <summary>Programs get a matrix as its four rows.</summary>
public class MpbMatrix : MpbItem<Matrix4x4>
{
    /// <summary>
    /// One matrix of 16 floats is viewed as 4 vectors of 4.
    /// </summary>
    public override void Apply(PropertyBlock block) => block.Set(Name, MemoryMarshal.Cast<Matrix4x4, Vector4>([Value]));
}

/// <inheritdoc cref="MpbMatrix"/>
public class MpbMatrixArray : MpbItem<Matrix4x4[]>
{
    /// <summary>
    /// Three matrices become 12 vectors in a row.
    /// </summary>
    public override void Apply(PropertyBlock block) => block.Set(Name, MemoryMarshal.Cast<Matrix4x4, Vector4>(Value));
}

public class MpbTexture : MpbItem<Texture>
{
    public override void Apply(PropertyBlock block) => block.Set(Name, Value);
}
