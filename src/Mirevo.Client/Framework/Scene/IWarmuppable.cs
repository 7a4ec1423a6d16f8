namespace Mirevo.Client.Framework;

/// <summary>A component that needs preparation before it is first shown.</summary>
public interface IWarmuppable
{
    void Warmup();
}
