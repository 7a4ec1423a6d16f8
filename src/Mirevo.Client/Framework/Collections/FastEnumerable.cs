namespace Mirevo.Client.Framework;

/// <summary>A container that copies its items into a list which the caller reuses.</summary>
public interface FastEnumerable<T>
{
    void Enumerate(FastList<T> output);
}
