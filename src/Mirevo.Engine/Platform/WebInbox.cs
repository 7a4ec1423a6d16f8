using System.IO.Pipelines;

namespace Mirevo.Engine;

/// <summary>Carries an answer from the network's threads to its receiver on the main one.</summary>
sealed class WebInbox(IWebReceiver receiver)
{
    const int PieceLength = 1 << 16;

    readonly Pipe _pipe =
        new(new PipeOptions(pauseWriterThreshold: receiver.Room, resumeWriterThreshold: receiver.Room / 2, minimumSegmentSize: PieceLength,
            useSynchronizationContext: false));
    volatile Head? _head;
    bool _hasBegun;

    sealed record Head(bool Continues, long Length);

    public long Kept { get; } = receiver.Kept;

    /// <summary>What the answer is written to, after its head is known.</summary>
    public Stream Open(bool continues, long length)
    {
        _head = new Head(continues, length);
        return _pipe.Writer.AsStream(leaveOpen: true);
    }

    /// <summary>Hands over what has come by now.</summary>
    /// <returns>False when the receiver wants no more.</returns>
    public bool Deliver()
    {
        if (_head is not { } begin)
            return true;
        if (!_hasBegun)
            receiver.Begin(begin.Continues, begin.Length);
        _hasBegun = true;
        while (_pipe.Reader.TryRead(out var read) && !read.Buffer.IsEmpty)
        {
            foreach (var piece in read.Buffer)
                if (!receiver.Take(piece.Span))
                    return false;
            _pipe.Reader.AdvanceTo(read.Buffer.End);
        }
        return true;
    }

    public void End() => receiver.End();
}
