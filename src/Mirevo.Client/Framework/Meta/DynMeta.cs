namespace Mirevo.Client.Framework;

/// <summary>Base class of records whose class depends on a type or number next to them.</summary>
[TypeRegister(typeof(DynMeta), true)]
[Authored]
public abstract class DynMeta
{
    public virtual void ShowDebugInfo(Vector3 pos) { }

    public virtual void Warmup(uint skinId) { }
}
