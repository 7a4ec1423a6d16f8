namespace Mirevo.Client.NativeBinding;

/// <summary>Errors that a module has reported but that haven't been thrown yet, one per thread.</summary>
public sealed class SWIGPendingException
{
    readonly ThreadLocal<Exception?> _pendingException = new();
    readonly Lock _counting = new();

    // Number of threads with an error. Read without the lock, so the check is cheap in the usual case of no errors.
    volatile int _numExceptionsPending;

    public bool Pending => _numExceptionsPending > 0 && _pendingException.Value is not null;

    /// <summary>Throws the current thread's error, if there is one.</summary>
    public void Check()
    {
        if (_numExceptionsPending > 0 && Retrieve() is { } error)
            throw error;
    }

    public Exception? Retrieve()
    {
        if (_numExceptionsPending <= 0 || _pendingException.Value is not { } error)
            return null;
        _pendingException.Value = null;
        lock (_counting)
            _numExceptionsPending--;
        return error;
    }

    public void Set(Exception error)
    {
        if (_pendingException.Value is { } missed)
            throw new ApplicationException(
                $"FATAL: An earlier pending exception from unmanaged code was missed and thus not thrown ({missed})", error);
        _pendingException.Value = error;
        lock (_counting)
            _numExceptionsPending++;
    }
}
