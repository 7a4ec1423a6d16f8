/*
 * Turns errors reported by a battle module into managed exceptions. NativeModule passes the
 * addresses of these callbacks to the module during setup. When the module calls one, it builds
 * the matching exception and stores it in the shared SWIGPendingException, for the reporting
 * thread. Nothing is thrown at that point; the error waits until Check is called on that thread.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>Callbacks for a module to report errors, one for each kind. They are never freed.</summary>
public sealed class SWIGExceptionHelper
{
    readonly SWIGPendingException _pending;
    /// <summary>
    /// These arrays keep the delegates alive. An address made from a delegate is only valid until
    /// the delegate is collected, and the module holds nothing but the address.
    /// </summary>
    readonly ExceptionDelegate[] _plain;
    readonly ExceptionArgumentDelegate[] _withArgument;

    public SWIGExceptionHelper(SWIGPendingException pending)
    {
        _pending = pending;
        // The order matters: modules know these callbacks by position.
        _plain =
        [
            SetPendingApplicationException, SetPendingArithmeticException, SetPendingDivideByZeroException,
            SetPendingIndexOutOfRangeException, SetPendingInvalidCastException, SetPendingInvalidOperationException,
            SetPendingIOException, SetPendingNullReferenceException, SetPendingOutOfMemoryException,
            SetPendingOverflowException, SetPendingSystemException,
        ];
        // Position counts here too: NativeModule passes these on as a[0] to a[2].
        _withArgument = [SetPendingArgumentException, SetPendingArgumentNullException, SetPendingArgumentOutOfRangeException];
    }

    /// <summary>
    /// Convention and text encoding are part of the contract with the module; a mismatch would
    /// corrupt the stack or the message.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void ExceptionDelegate([MarshalAs(UnmanagedType.LPUTF8Str)] string message);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void ExceptionArgumentDelegate(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string message, [MarshalAs(UnmanagedType.LPUTF8Str)] string paramName);

    /// <summary>
    /// ConvertAll keeps the order, so p[0] to p[10] in NativeModule match the list in the
    /// constructor.
    /// </summary>
    internal nint[] PlainReporters => Array.ConvertAll(_plain, Marshal.GetFunctionPointerForDelegate);
    internal nint[] ArgumentReporters => Array.ConvertAll(_withArgument, Marshal.GetFunctionPointerForDelegate);

    /// <summary>
    /// Retrieve runs before Set and empties the slot, as Set throws if an error is still waiting.
    /// The earlier error becomes the inner one: an overflow followed by an IO error gives an
    /// IOException with the OverflowException inside.
    /// </summary>
    void SetPendingApplicationException(string message) => _pending.Set(new ApplicationException(message, _pending.Retrieve()));
    void SetPendingArithmeticException(string message) => _pending.Set(new ArithmeticException(message, _pending.Retrieve()));
    void SetPendingDivideByZeroException(string message) => _pending.Set(new DivideByZeroException(message, _pending.Retrieve()));
    void SetPendingIndexOutOfRangeException(string message) => _pending.Set(new IndexOutOfRangeException(message, _pending.Retrieve()));
    void SetPendingInvalidCastException(string message) => _pending.Set(new InvalidCastException(message, _pending.Retrieve()));
    void SetPendingInvalidOperationException(string message) => _pending.Set(new InvalidOperationException(message, _pending.Retrieve()));
    void SetPendingIOException(string message) => _pending.Set(new IOException(message, _pending.Retrieve()));
    void SetPendingNullReferenceException(string message) => _pending.Set(new NullReferenceException(message, _pending.Retrieve()));
    void SetPendingOutOfMemoryException(string message) => _pending.Set(new OutOfMemoryException(message, _pending.Retrieve()));
    void SetPendingOverflowException(string message) => _pending.Set(new OverflowException(message, _pending.Retrieve()));
    void SetPendingSystemException(string message) => _pending.Set(new SystemException(message, _pending.Retrieve()));

    void SetPendingArgumentException(string message, string paramName) =>
        _pending.Set(new ArgumentException(message, paramName, _pending.Retrieve()));

    /// <summary>
    /// This constructor and the next take the parameter name first, unlike ArgumentException.
    /// </summary>
    void SetPendingArgumentNullException(string message, string paramName) =>
        _pending.Set(new ArgumentNullException(paramName, WithEarlier(message)));

    void SetPendingArgumentOutOfRangeException(string message, string paramName) =>
        _pending.Set(new ArgumentOutOfRangeException(paramName, WithEarlier(message)));

    /// <summary>
    /// These two kinds can't have both a parameter name and an inner exception, so the earlier error goes into the message.
    /// </summary>
    string WithEarlier(string message) =>
        _pending.Retrieve() is { } earlier ? $"{message} Inner Exception: {earlier.Message}" : message;
}
