using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Mirevo.BattleCore.Native;

/// <summary>A module's way to its caller: entries by name, errors by kind, texts in the caller's memory.</summary>
sealed unsafe class ModulePort(string name, Type exports)
{
    const string ExportPrefix = "mv_";
    const string Registration = "SWIGRegister";

    nint[] _reporters = [];
    nint[] _argumentReporters = [];
    delegate* unmanaged[Cdecl]<nint, nint> _createString;
    delegate* unmanaged[Cdecl]<nint, void> _log;
    nint _wideText;

    /// <summary>Only functions that are asked for get compiled.</summary>
    public nint Find(string exported)
    {
        var entry = exported.StartsWith(ExportPrefix) ? exported[ExportPrefix.Length..] : exported;
        if (entry.StartsWith(Registration) != (entry == exported))
            return 0;
        return exports.GetMethod(entry, BindingFlags.Static | BindingFlags.NonPublic)?.MethodHandle.GetFunctionPointer() ?? 0;
    }

    public void SetReporters(nint[] functions) => _reporters = functions;

    public void SetArgumentReporters(nint[] functions) => _argumentReporters = functions;

    public void SetLog(nint function) => _log = (delegate* unmanaged[Cdecl]<nint, void>)function;

    public void SetStringCreator(nint function) => _createString = (delegate* unmanaged[Cdecl]<nint, nint>)function;

    /// <summary>Leaves an error pending on the calling thread, for the caller to raise.</summary>
    public void Report(Exception error)
    {
        if (error is ArgumentException argument)
        {
            if (_argumentReporters.Length == 0)
                return;
            using var parameter = new NativeText(argument.ParamName ?? "");
            using var reason = new NativeText(argument.Message.Replace($" (Parameter '{argument.ParamName}')", ""));
            var kind = error switch { ArgumentNullException => 1, ArgumentOutOfRangeException => 2, _ => 0 };
            ((delegate* unmanaged[Cdecl]<nint, nint, void>)_argumentReporters[kind])(reason.Address, parameter.Address);
            return;
        }

        if (_reporters.Length == 0)
            return;
        using var message = new NativeText(error.Message);
        ((delegate* unmanaged[Cdecl]<nint, void>)_reporters[KindOf(error)])(message.Address);
    }

    /// <summary>For functions that cannot report an error.</summary>
    public void Fault(Exception error)
    {
        Trace.TraceError($"{name}: {error}");
        if (_log == null)
            return;
        using var text = new NativeText(error.ToString());
        _log(text.Address);
    }

    /// <summary>A text result: the caller makes the buffer and frees it.</summary>
    public nint Text(string? text)
    {
        if (text is null || _createString == null)
            return 0;
        using var copy = new NativeText(text);
        return _createString(copy.Address);
    }

    /// <summary>A text result that the caller only reads. It lasts until the next one.</summary>
    public nint WideText(string? text)
    {
        Marshal.FreeCoTaskMem(_wideText);
        return _wideText = Marshal.StringToCoTaskMemUni(text);
    }

    /// <summary>Position of the reporter for a kind of error.</summary>
    static int KindOf(Exception error) => error switch
    {
        ApplicationException => 0,
        DivideByZeroException => 2,
        OverflowException => 9,
        ArithmeticException => 1,
        IndexOutOfRangeException => 3,
        InvalidCastException => 4,
        InvalidOperationException => 5,
        IOException or InvalidDataException => 6,
        NullReferenceException => 7,
        OutOfMemoryException => 8,
        _ => 10,
    };
}
