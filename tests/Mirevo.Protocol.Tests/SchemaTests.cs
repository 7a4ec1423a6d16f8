/*
 * Guards the message schema against changes that would make sent or stored data unreadable. The
 * order of messages is checked at three places in each file, and chosen messages are compared with
 * known bytes in both directions. Further tests read unknown fields and both forms of repeated
 * numbers. All this runs on the generated classes and their descriptors, without packets or keys.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Msg;

namespace Mirevo.Protocol.Tests;

public class SchemaTests
{
    /// <summary>Servers and stored files find a message by its place, which is fixed for ever. New ones come after these.</summary>
    [Theory]
    [InlineData("common.proto", 0, "BountySetting", 40, "CSDTNotice", 168, "PunishResultData")]
    [InlineData("battle.proto", 0, "PositionInt2D", 20, "CSReqSetMessengerPos", 127, "CSNtfLeaveGameEarly")]
    [InlineData("res.proto", 0, "CommonInfo", 117, "CountryInfo", 234, "MultiMailDataInfo")]
    [InlineData("csprotocol.proto", 0, "CSReqVerifyRealName", 6, "CSReqBody", 650, "CSNtfNewPlayerGuideEnded")]
    public void FilesKeepTheirOrder(string file, int first, string firstName, int middle, string middleName, int last, string lastName)
    {
        // MessageTypes keeps the order of declaration. A message inserted before place 40 of
        // common.proto would push CSDTNotice to 41 and fail the test, while one added after the
        // last place changes nothing.
        var messages = Files().Single(schema => schema.Name == file).MessageTypes;
        foreach (var (place, name) in new[] { (first, firstName), (middle, middleName), (last, lastName) })
            Assert.True(messages[place].Name == name, $"{name} has left its place: declare new messages at the end of {file}.");
    }

    /// <summary>
    /// In 08101020, 08 opens field 1 with 16 for ReqPvp, and 10 opens field 2 with the length 32.
    /// Defaults aren't written, so an empty head has no bytes; a message that is set but empty
    /// still leaves a tag and a zero length, as 1200 does for Heart. The largest Seq takes ten
    /// bytes after its tag.
    /// </summary>
    public static TheoryData<IMessage, string> Known => new()
    {
        { new CSHead(), "" },
        { new CSHead { MsgId = CSMsgID.ReqPvp, BodyLen = 32 }, "08101020" },
        { new CSReqBody { Seq = 1, Heart = new() }, "08011200" },
        { new CSReqBody { Seq = ulong.MaxValue }, "08FFFFFFFFFFFFFFFFFF01" },
        { new CSReqBody { ApplyChat = new() }, "820500" },
        { new CSNtfBody { KickOff = new() }, "0A00" },
        { new CSNtfBody { FirstPay = new() }, "AA2400" },
        { new CSNtfBody { Mails = { new CSDTMail { Id = 1 }, new CSDTMail { Id = 2 } } }, "3A0208013A020802" },
        // Field 20 stands before field 9 in its file, and is still written last.
        { new CSDTPlayerStatusInfo { ChangeFriendInvisible = true, ObservePvpMod = PVPMODE.Melee }, "4801A00104" },
        // An enumeration value that nobody named survives.
        { new CSRspBody { ErrCode = (RESULT)9999 }, "108F4E" },
        { new CSNtfSwitchSet { SwitchTypeList = { SWITCHTYPE.BagSellItem, SWITCHTYPE.ChatAll } }, "0A0364C801" },
    };

    [Theory]
    [MemberData(nameof(Known), DisableDiscoveryEnumeration = true)]
    public void MessagesHaveKnownBytes(IMessage message, string hex)
    {
        Assert.Equal(hex, Convert.ToHexString(message.ToByteArray()));
        // The variable is known only as an IMessage, so the parser comes from its descriptor.
        Assert.Equal(message, message.Descriptor.Parser.ParseFrom(Convert.FromHexString(hex)));
    }

    [Fact]
    public void NewerMessagesAreStillReadable()
    {
        // Seq 5, an unknown field 158, a heartbeat whose field has another kind of value, and a real one in two halves.
        var bytes = Convert.FromHexString("0805" + "F20903616263" + "1007" + "12020801" + "12020802");
        var envelope = CSReqBody.Parser.ParseFrom(bytes);
        Assert.Equal(5ul, envelope.Seq);
        // The 7 of the wrong kind is passed over like an unknown field. The two halves are merged,
        // and the later time, 2, replaces 1.
        Assert.Equal(2ul, envelope.Heart.Time);
    }

    [Fact]
    public void RepeatedNumbersAreReadInBothForms()
    {
        // Both hold 100 (64) and 200 (C801): here behind one tag with a common length of 3, below
        // with the tag 08 before each number.
        var packed = CSNtfSwitchSet.Parser.ParseFrom(Convert.FromHexString("0A0364C801"));
        var single = CSNtfSwitchSet.Parser.ParseFrom(Convert.FromHexString("086408C801"));
        Assert.Equal(packed, single);
    }

    /// <summary>
    /// The order test looks files up by name in this list, so a new schema file needs an entry here
    /// before it can be checked.
    /// </summary>
    static FileDescriptor[] Files() =>
        [CommonReflection.Descriptor, BattleReflection.Descriptor, ResReflection.Descriptor, CsprotocolReflection.Descriptor];
}
