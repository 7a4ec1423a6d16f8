namespace Mirevo.Client.NativeBinding;

/// <summary>Errors that a module reported and nobody has raised yet, one per thread.</summary>
public sealed class SWIGPendingException
{
    readonly ThreadLocal<Exception?> pendingException = new();
    readonly Lock counting = new();

    // Threads that hold an error. Reading it without the lock keeps the usual check, with none pending, to one read.
    volatile int numExceptionsPending;

    public bool Pending => numExceptionsPending > 0 && pendingException.Value is not null;

    /// <summary>Raises the calling thread's error, if there is one.</summary>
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
