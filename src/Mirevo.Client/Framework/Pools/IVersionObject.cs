namespace Mirevo.Client.Framework;

/// <summary>Its version rises each time it returns to its pool, so that a <see cref="PoolObjectHandle{T}"/> notices.</summary>
public interface IVersionObject
{
    uint PoolVersion { get; set; }
}
