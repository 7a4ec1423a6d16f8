namespace Mirevo.Engine;

/// <summary>Why a request has no answer to use.</summary>
public enum WebFailure
{
    None,
    /// <summary>The server answered, but refused (status 400 and above).</summary>
    Refused,
    /// <summary>No answer: no network, unknown host, broken connection, missing file.</summary>
    Unreachable,
    TimedOut,
    Cancelled,
    /// <summary>The answer came, but its receiver failed or wanted no more.</summary>
    NotKept,
}
