namespace Mirevo.LocalServer.Links;

static class PacketCutter
{
    /// <summary>False while the packet at the start of the bytes isn't complete.</summary>
    public static bool TryCut(ReadOnlySpan<byte> bytes, out CSHead head, out int bodyStart)
    {
        head = null!;
        bodyStart = 0;
        if (bytes.IsEmpty)
            return false;
        var headLength = bytes[0];
        if (headLength is 0 or > LinkLimits.HeadLength)
            throw new LinkBreach($"A head of {headLength} bytes.");
        bodyStart = 1 + headLength;
        if (bytes.Length < bodyStart)
            return false;

        head = ReadHead(bytes[1..bodyStart]);
        return bytes.Length >= bodyStart + (int)head.BodyLen;
    }

    static CSHead ReadHead(ReadOnlySpan<byte> bytes)
    {
        var head = new CSHead();
        try
        {
            head.MergeFrom(bytes);
        }
        catch (InvalidProtocolBufferException)
        {
            throw new LinkBreach("A head that can't be read.");
        }
        if ((int)head.MsgId is < 1 or > 999)
            throw new LinkBreach($"Message id {head.MsgId} is no request.");
        if (head.BodyLen > LinkLimits.BodyLength || head.BodyLen % CsMsgCryptor.KeyLength != 0)
            throw new LinkBreach($"A body of {head.BodyLen} bytes.");
        return head;
    }
}
