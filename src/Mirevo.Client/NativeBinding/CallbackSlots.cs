using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>Functions that a native module calls. They must outlive all objects they are connected to.</summary>
public abstract class CallbackSlots
{
    readonly List<Delegate> _functions = [];
    readonly List<nint> _addresses = [];

    private protected void Keep<T>(T function) where T : Delegate
    {
        _functions.Add(function);
        _addresses.Add(Marshal.GetFunctionPointerForDelegate(function));
    }

    private protected nint Address(int slot) => _addresses[slot];
}
