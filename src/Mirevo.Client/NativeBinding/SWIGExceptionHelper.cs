using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>Callbacks for a module to report errors, one for each kind. They are never freed.</summary>
public sealed class SWIGExceptionHelper
{
    readonly SWIGPendingException pending;
    readonly ExceptionDelegate[] plain;
    readonly ExceptionArgumentDelegate[] withArgument;

    public SWIGExceptionHelper(SWIGPendingException pending)
    {
        this.pending = pending;
        // The order matters: modules know these callbacks by position.
        plain =
        [
            SetPendingApplicationException, SetPendingArithmeticException, SetPendingDivideByZeroException,
            SetPendingIndexOutOfRangeException, SetPendingInvalidCastException, SetPendingInvalidOperationException,
            SetPendingIOException, SetPendingNullReferenceException, SetPendingOutOfMemoryException,
            SetPendingOverflowException, SetPendingSystemException,
        ];
        withArgument = [SetPendingArgumentException, SetPendingArgumentNullException, SetPendingArgumentOutOfRangeException];
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void ExceptionDelegate([MarshalAs(UnmanagedType.LPUTF8Str)] string message);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void ExceptionArgumentDelegate(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string message, [MarshalAs(UnmanagedType.LPUTF8Str)] string paramName);

    internal nint[] PlainReporters => Array.ConvertAll(plain, Marshal.GetFunctionPointerForDelegate);
    internal nint[] ArgumentReporters => Array.ConvertAll(withArgument, Marshal.GetFunctionPointerForDelegate);

    void SetPendingApplicationException(string message) => pending.Set(new ApplicationException(message, pending.Retrieve()));
    void SetPendingArithmeticException(string message) => pending.Set(new ArithmeticException(message, pending.Retrieve()));
    void SetPendingDivideByZeroException(string message) => pending.Set(new DivideByZeroException(message, pending.Retrieve()));
    void SetPendingIndexOutOfRangeException(string message) => pending.Set(new IndexOutOfRangeException(message, pending.Retrieve()));
    void SetPendingInvalidCastException(string message) => pending.Set(new InvalidCastException(message, pending.Retrieve()));
    void SetPendingInvalidOperationException(string message) => pending.Set(new InvalidOperationException(message, pending.Retrieve()));
    void SetPendingIOException(string message) => pending.Set(new IOException(message, pending.Retrieve()));
    void SetPendingNullReferenceException(string message) => pending.Set(new NullReferenceException(message, pending.Retrieve()));
    void SetPendingOutOfMemoryException(string message) => pending.Set(new OutOfMemoryException(message, pending.Retrieve()));
    void SetPendingOverflowException(string message) => pending.Set(new OverflowException(message, pending.Retrieve()));
    void SetPendingSystemException(string message) => pending.Set(new SystemException(message, pending.Retrieve()));

    void SetPendingArgumentException(string message, string paramName) =>
        pending.Set(new ArgumentException(message, paramName, pending.Retrieve()));

    void SetPendingArgumentNullException(string message, string paramName) =>
        pending.Set(new ArgumentNullException(paramName, WithEarlier(message)));

    void SetPendingArgumentOutOfRangeException(string message, string paramName) =>
        pending.Set(new ArgumentOutOfRangeException(paramName, WithEarlier(message)));

    /// <summary>These two kinds can't have both a parameter name and an inner exception, so the earlier error goes into the message.</summary>
    string WithEarlier(string message) =>
        pending.Retrieve() is { } earlier ? $"{message} Inner Exception: {earlier.Message}" : message;
}
