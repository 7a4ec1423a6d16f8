namespace Mirevo.Client.NativeBinding;

/// <summary>Errors that a module has reported but that haven't been thrown yet, one per thread.</summary>
public sealed class SWIGPendingException
{
    readonly ThreadLocal<Exception?> pendingException = new();
    readonly Lock counting = new();

    // Number of threads with an error. Read without the lock, so the check is cheap in the usual case of no errors.
    volatile int numExceptionsPending;

    public bool Pending => numExceptionsPending > 0 && pendingException.Value is not null;

    /// <summary>Throws the current thread's error, if there is one.</summary>
    public void Check()
    {
        if (numExceptionsPending > 0 && Retrieve() is { } error) throw error;
    }

    public Exception? Retrieve()
    {
        if (numExceptionsPending <= 0 || pendingException.Value is not { } error) return null;
        pendingException.Value = null;
        lock (counting) numExceptionsPending--;
        return error;
    }

    public void Set(Exception error)
    {
        if (pendingException.Value is { } missed)
            throw new ApplicationException(
                $"FATAL: An earlier pending exception from unmanaged code was missed and thus not thrown ({missed})", error);
        pendingException.Value = error;
        lock (counting) numExceptionsPending++;
    }
}
