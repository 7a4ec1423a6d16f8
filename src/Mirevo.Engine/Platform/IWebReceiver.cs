namespace Mirevo.Engine;

/// <summary>
/// Takes an answer piece by piece, on the main thread. One that keeps its pieces can serve several requests in a row: each asks only for
/// what is missing. What a server says with an error never gets here.
/// </summary>
public interface IWebReceiver
{
    /// <summary>Bytes that are here already.</summary>
    long Kept { get; }

    /// <summary>Bytes that may wait for the next frame; the network is held back beyond that.</summary>
    int Room { get; }

    /// <param name="continues">What follows belongs behind the kept bytes; otherwise the server begins with the first one again.</param>
    /// <param name="length">Of what follows; −1 when the server does not tell.</param>
    void Begin(bool continues, long length);

    /// <returns>False to hear no more of it.</returns>
    bool Take(ReadOnlySpan<byte> piece);

    /// <summary>The whole answer has come.</summary>
    void End();
}
