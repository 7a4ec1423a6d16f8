using System.Runtime.ExceptionServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>
/// Carries an error out of a callback: it must not unwind through a module's own frames, which would leave its state half changed.
/// The slot keeps it, and the entry during which the callback ran raises it when the module has returned.
/// </summary>
static class CallbackErrors
{
    [ThreadStatic] static ExceptionDispatchInfo? kept;

    /// <summary>Keeps the first error of a call; what follows it is usually its consequence.</summary>
    public static void Keep(Exception error) => kept ??= ExceptionDispatchInfo.Capture(error);

    /// <summary>Callbacks may call entries themselves: each call raises only what came up inside it.</summary>
    public static ExceptionDispatchInfo? Enter()
    {
        var outer = kept;
        kept = null;
        return outer;
    }

    public static void Leave(ExceptionDispatchInfo? outer)
    {
        var own = kept;
        kept = outer;
        own?.Throw();
    }
}
