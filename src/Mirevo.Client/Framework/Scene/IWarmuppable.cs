namespace Mirevo.Client.Framework;

/// <summary>A component that has something to prepare before it is first shown.</summary>
public interface IWarmuppable
{
    void Warmup();
}
