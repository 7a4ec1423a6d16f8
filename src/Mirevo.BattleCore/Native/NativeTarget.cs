using System.Runtime.InteropServices;

namespace Mirevo.BattleCore.Native;

/// <summary>What stands behind a native object with methods.</summary>
interface INativeTarget : IDisposable
{
    /// <summary>Hears of an exception in a method that has no way to report it to its caller.</summary>
    void Fault(Exception error);
}

/// <summary>Keeps the C# object behind a native one alive until it is released.</summary>
public readonly struct NativeTarget
{
    readonly GCHandle<INativeTarget> _handle;

    internal NativeTarget(INativeTarget target) => _handle = new(target);

    internal T As<T>() where T : class, INativeTarget => (T)_handle.Target;

    internal void Fault(Exception error) => _handle.Target.Fault(error);

    internal void Release()
    {
        if (!_handle.IsAllocated)
            return;
        _handle.Target.Dispose();
        _handle.Dispose();
    }
}
