/*
 * Checks how messages become packets: one byte with the length of the head, the head, then the
 * encrypted and perhaps compressed body. Known bytes pin the format in both directions, and
 * further tests cover padding, compression and its limit, and wrong keys. The helpers Pack and
 * Unpack wrap CSTcpMsg, and Unpack also checks that the parts add up to the whole packet. Packing
 * writes BodyLen and Compress into the head of the message it is given, and some tests read them
 * afterwards.
 */
using System.Security.Cryptography;
using Google.Protobuf;
using Msg;

namespace Mirevo.Protocol.Tests;

public class PacketTests
{
    static readonly byte[] _firstKey = "Qm7vRt2pLx9wZk4s"u8.ToArray();
    static readonly byte[] _sessionKey = [.. Enumerable.Range(0x10, 16).Select(value => (byte)value)];

    /// <summary>
    /// Built anew on each access, so what packing writes into a head doesn't reach later uses. The
    /// first row begins with 05, the length of its head; 08ED07 is the id 1005, and 1020 announces
    /// a body of 32 bytes.
    /// </summary>
    public static TheoryData<CSTcpMsg, byte[], string> Known => new()
    {
        {
            new(CSMsgID.RspApplyHallServer,
                new CSRspApplyHallServer { Key = ByteString.CopyFrom(_sessionKey), ServerId = 7 }) { Rsp = { Seq = 1 } },
            _firstKey,
            "0508ED071020" + "A2034C77254F1B6516 9AE408FCBFF814 5FA326A6EA4FBB4344E941E83869AAC5"
        },
        {
            new(CSMsgID.ReqHeart, new CSReqHeart { Time = 1000 }) { Head = { ServerId = 7 } },
            _sessionKey,
            "06080110102007" + "E2BFF39FB19390 3F1B8CAA37D35ACC34"
        },
        { new(CSMsgID.RspHeart, new CSRspHeart { Time = 1000 }), _sessionKey, "0508E9071010" + "374FAB70B5B43B0A1C8870852BA24EC3" },
    };

    [Theory]
    [MemberData(nameof(Known), DisableDiscoveryEnumeration = true)]
    public void PacketsHaveKnownBytes(CSTcpMsg msg, byte[] key, string hex)
    {
        var expected = Convert.FromHexString(hex.Replace(" ", ""));
        var cryptor = new CsMsgCryptor(key);
        // Packing again with the same message and cryptor shows that nothing carries over from one
        // packet to the next.
        for (var again = 0; again < 3; again++)
            Assert.Equal(expected, Pack(msg, cryptor));

        var read = Unpack(expected, cryptor);
        // The rows don't set BodyLen; the heads are equal because Pack has filled it in.
        Assert.Equal(msg.Head, read.Head);
        Assert.Equal(msg.MessageBody, read.MessageBody);
    }

    [Fact]
    public void CompressedBodiesOfOtherCompressorsAreRead()
    {
        // The head has 7 bytes: the id 1003, a body of 32 bytes, and 1801, which marks it as
        // compressed.
        var packet = Convert.FromHexString("0708EB0710201801" +
            "D86724827611 63FCE932 1BDD35056DF85112AC54C903819F1A00B63D632AC035".Replace(" ", ""));
        var msg = Unpack(packet, new CsMsgCryptor(_firstKey));
        Assert.Equal((2ul, RESULT.Fail, new string('A', 120)), (msg.Rsp.Seq, msg.Rsp.ErrCode, msg.Rsp.ErrMsg));
    }

    /// <summary>
    /// Padding adds 1 to 16 bytes up to a multiple of 16, so 15 becomes 16, 16 becomes 32 and 99
    /// becomes 112. At 100 compression sets in, and the equal letters shrink into a single block of
    /// 16.
    /// </summary>
    [Theory]
    [InlineData(0, 16, false)]
    [InlineData(15, 16, false)]
    [InlineData(16, 32, false)]
    [InlineData(31, 32, false)]
    [InlineData(99, 112, false)]
    [InlineData(100, 16, true)]
    public void OnlyLongBodiesAreCompressed(int size, uint encrypted, bool compressed)
    {
        var msg = new CSTcpMsg { Head = { MsgId = CSMsgID.RspHeart } };
        // Besides its letters the text costs a tag and a length byte, or two length bytes from 128
        // letters on. Size 100 thus takes 98 letters, and size 0 leaves the field unset.
        if (size > 0)
            msg.Rsp.ErrMsg = new string('x', size - (size < 130 ? 2 : 3));
        Assert.Equal(size, msg.Rsp.CalculateSize());

        var cryptor = new CsMsgCryptor(_firstKey);
        var packet = Pack(msg, cryptor);
        Assert.Equal((encrypted, compressed), (msg.Head.BodyLen, msg.Head.Compress));
        Assert.Equal(msg.Rsp, Unpack(packet, cryptor).Rsp);
    }

    [Fact]
    public void WhatCannotBeCompressedTravelsAsItIs()
    {
        var noise = new byte[4000];
        // The fixed seed gives the same noise on each run. At 4000 bytes the body is long enough
        // for compression, so only its content can keep Compress false.
        new Random(1).NextBytes(noise);
        var msg = new CSTcpMsg(CSMsgID.ReqPassThrough, new CSReqPassThrough { Data = ByteString.CopyFrom(noise) });
        var cryptor = new CsMsgCryptor(_firstKey);
        Assert.Equal(noise, Unpack(Pack(msg, cryptor), cryptor).Req.PassThrough.Data.ToByteArray());
        Assert.False(msg.Head.Compress);
    }

    [Fact]
    public void ACompressedBodyCannotGrowBeyondItsLimit()
    {
        var msg = new CSTcpMsg { Head = { MsgId = CSMsgID.RspHeart }, Rsp = { ErrMsg = new string('x', 100_000) } };
        var cryptor = new CsMsgCryptor(_firstKey);
        var packet = Pack(msg, cryptor);
        Assert.True(packet.Length < 1000);
        // With 4 bytes for tag and length the body has 100,004 bytes, more than the limit allows,
        // although the packet itself is small.
        Assert.Throws<InvalidDataException>(() => Unpack(packet, cryptor, limit: 99_999));
    }

    /// <summary>
    /// Pack returns the number of bytes written, here 0. It is called directly because the helper
    /// needs a body to measure its buffer.
    /// </summary>
    [Fact]
    public void MessagesWithoutAKindAreNotPacked() =>
        Assert.Equal(0, new CSTcpMsg { Head = { MsgId = (CSMsgID)3000 } }.Pack(new byte[100], new CsMsgCryptor(_firstKey)));

    [Fact]
    public void AnotherKeyIsNoticed()
    {
        var cryptor = new CsMsgCryptor(_sessionKey);
        var packet = Pack(new(CSMsgID.RspHeart, new CSRspHeart { Time = 1000 }), cryptor);
        cryptor.CryptKey = _firstKey;
        // The wrong key shows in padding that doesn't come out right. By chance about one wrong
        // result in 256 ends in valid padding, so a change of keys or message can change this
        // outcome.
        Assert.Throws<CryptographicException>(() => Unpack(packet, cryptor));
        cryptor.CryptKey = _sessionKey;
        Assert.Equal(1000ul, Unpack(packet, cryptor).Rsp.Heart.Time);
        Assert.Throws<ArgumentException>(() => cryptor.CryptKey = new byte[15]);
    }

    static byte[] Pack(CSTcpMsg msg, CsMsgCryptor cryptor)
    {
        // The buffer has room for the largest packet this body can need, and the result is cut to
        // the length that Pack reports.
        var bytes = new byte[CSTcpMsg.MaxPacketLength(msg.MessageBody!.CalculateSize())];
        return bytes[..msg.Pack(bytes, cryptor)];
    }

    static CSTcpMsg Unpack(byte[] packet, CsMsgCryptor cryptor, int limit = CSTcpMsg.UnpackBufferLength)
    {
        // Working on a copy keeps the caller's packet as it was, so it can be read again after a
        // failed attempt.
        var copy = packet.ToArray();
        var msg = new CSTcpMsg();
        msg.UnpackHead(copy, 1, copy[0]);
        Assert.Equal(packet.Length, 1 + copy[0] + (int)msg.Head.BodyLen);
        msg.UnpackBody(copy, 1 + copy[0], (int)msg.Head.BodyLen, cryptor, limit);
        return msg;
    }
}
