using System.Runtime.ExceptionServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>
/// Carries exceptions out of callbacks. They must not pass through native code, which would be left in a half-changed state.
/// The slot stores the exception, and the call that led to the callback throws it once the module has returned.
/// </summary>
static class CallbackErrors
{
    [ThreadStatic] static ExceptionDispatchInfo? _kept;

    /// <summary>Keeps only the first error of a call; the others are usually caused by it.</summary>
    public static void Keep(Exception error) => _kept ??= ExceptionDispatchInfo.Capture(error);

    /// <summary>Callbacks can call the module again. Each call only throws the errors that happened inside it.</summary>
    public static ExceptionDispatchInfo? Enter()
    {
        var outer = _kept;
        _kept = null;
        return outer;
    }

    public static void Leave(ExceptionDispatchInfo? outer)
    {
        var own = _kept;
        _kept = outer;
        own?.Throw();
    }
}
