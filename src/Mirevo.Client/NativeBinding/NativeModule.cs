using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>A battle module. Finds its functions by name, and gives it callbacks to report errors and return texts.</summary>
public sealed unsafe class NativeModule(string loadName)
{
    const string ExportPrefix = "mv_";

    static readonly ConcurrentDictionary<string, Func<string, nint>> _finders = new();

    readonly Lock _setUp = new();
    SWIGExceptionHelper? _swigExceptionHelper;
    SWIGStringHelper? _swigStringHelper;
    SWIGWStringHelper? _swigWStringHelper;
    volatile bool _ready;
    nint _library;

    public SWIGPendingException Pending { get; } = new();

    /// <summary>
    /// Registers a module that is part of this program. The function receives an exported name and returns its address, or 0.
    /// Modules that aren't registered are loaded from a shared library next to the program.
    /// </summary>
    public static void Register(string loadName, Func<string, nint> find) => _finders[loadName] = find;

    /// <summary>Finds a function and stores its address in the cell. If that fails, the next call tries again.</summary>
    internal nint Resolve(ref nint cell, string entry)
    {
        if (!_ready)
            SetUp();
        return cell = Find(ExportPrefix + entry, entry);
    }

    /// <summary>Copies and frees a text that the module created with the string helper.</summary>
    internal string? TakeText(nint text)
    {
        var copy = Marshal.PtrToStringUTF8(text);
        Marshal.FreeCoTaskMem(text);
        return copy;
    }

    void SetUp()
    {
        lock (_setUp)
        {
            if (_ready)
                return;
            _swigExceptionHelper ??= new(Pending);
            var plain = (delegate* unmanaged[Cdecl]<nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, void>)
                Find("SWIGRegisterExceptionCallbacks_" + loadName);
            var withArgument = (delegate* unmanaged[Cdecl]<nint, nint, nint, void>)
                Find("SWIGRegisterExceptionArgumentCallbacks_" + loadName, "SWIGRegisterExceptionCallbacksArgument_" + loadName);
            var p = _swigExceptionHelper.PlainReporters;
            var a = _swigExceptionHelper.ArgumentReporters;
            plain(p[0], p[1], p[2], p[3], p[4], p[5], p[6], p[7], p[8], p[9], p[10]);
            withArgument(a[0], a[1], a[2]);

            _swigStringHelper ??= new();
            ((delegate* unmanaged[Cdecl]<nint, void>)Find("SWIGRegisterStringCallback_" + loadName))(_swigStringHelper.Address);
            if (loadName == "MVConfigModule")
            {
                _swigWStringHelper ??= new();
                ((delegate* unmanaged[Cdecl]<nint, void>)Find("SWIGRegisterWStringCallback_" + loadName))(_swigWStringHelper.Address);
            }
            _ready = true;
        }
    }

    nint Find(string exported, string? operation = null)
    {
        nint address;
        if (_finders.TryGetValue(loadName, out var find))
            address = find(exported);
        else
            NativeLibrary.TryGetExport(Library(), exported, out address);
        return address != 0 ? address : throw new EntryNotFoundException(operation ?? exported, exported, loadName);
    }

    nint Library()
    {
        var beside = DllImportSearchPath.AssemblyDirectory;
        if (_library == 0 && !NativeLibrary.TryLoad(loadName, typeof(NativeModule).Assembly, beside, out _library))
            throw new DllNotFoundException($"The battle module {loadName} is neither registered nor a library beside the program.");
        return _library;
    }
}
