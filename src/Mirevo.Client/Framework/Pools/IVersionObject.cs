namespace Mirevo.Client.Framework;

/// <summary>
/// The version increases each time the object returns to its pool, which makes every <see cref="PoolObjectHandle{T}"/> to it invalid.
/// </summary>
public interface IVersionObject
{
    uint PoolVersion { get; set; }
}
