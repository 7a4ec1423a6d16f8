/*
 * Checks MsgField, which leads from a message id to the field of the envelope that carries its
 * message. One test goes through the ids and demands either a working field or an entry in _bare,
 * another pins chosen ids to field names, and the last shows that a message under a foreign id is
 * refused.
 */
using Google.Protobuf;
using Msg;

namespace Mirevo.Protocol.Tests;

public class MsgFieldTests
{
    /// <summary>These say all by being sent, or answer with a result alone.</summary>
    static readonly int[] _bare =
    [
        17, 22, 23, 52, 535,
        1017, 1022, 1023, 1052, 1053, 1054, 1129, 1150, 1151, 1152, 1163, 1177, 1181, 1182, 1300, 1363, 1374, 1377,
    ];

    [Fact]
    public void EveryIdFindsItsField()
    {
        // The ids come from the enumeration itself, so a new one is checked without touching the
        // test. Multiples of 1000 are left out.
        var ids = Enum.GetValues<CSMsgID>().Where(id => (int)id % 1000 != 0).ToArray();
        foreach (var id in ids.Where(id => MsgField.Of(id) == null))
            Assert.True(_bare.Contains((int)id), $"{id}: add a field of its name to the envelope, or the number to '{nameof(_bare)}'.");

        foreach (var id in ids.Where(id => MsgField.Of(id) != null))
        {
            var field = MsgField.Require(id);
            var message = (IMessage)Activator.CreateInstance(field.Message)!;
            var msg = new CSTcpMsg(id, message);
            Assert.Same(message, field.Get(msg));
            // A message that is set but empty still takes a tag and a zero length, so a size of 0
            // means that its field was left out.
            Assert.True(msg.MessageBody!.CalculateSize() > 0, $"{id} is not written.");
        }
    }

    [Theory]
    [InlineData(1, "Heart")]
    [InlineData(67, "IncAdsShowCount")]
    [InlineData(374, "GuildResign")]
    [InlineData(376, "GuildInviteList")]
    [InlineData(500, "SetMessengerPos")]
    [InlineData(1178, "GetThirdPvpInfo")]
    [InlineData(1378, "GuildRejectInvite")]
    [InlineData(2010, "PvpMatchCancel")]
    [InlineData(2011, "Pvp")]
    [InlineData(2059, "SwitchSet")]
    [InlineData(2580, "HistroyChatMsg")]
    public void FieldsGoWithTheIdsThatServersUse(int id, string field) =>
        Assert.Equal(field, MsgField.Require((CSMsgID)id).Property.Name);

    /// <summary>
    /// Assert.Throws accepts the exact type only, so the two kinds of refusal are told apart:
    /// ReqLogin has a field of another type, and the cast fails.
    /// </summary>
    [Fact]
    public void AMessageOfAnotherIdIsRefused()
    {
        Assert.Throws<InvalidCastException>(() => new CSTcpMsg(CSMsgID.ReqLogin, new CSReqHeart()));
        Assert.Throws<ArgumentException>(() => new CSTcpMsg(CSMsgID.ReqLeaveTeam, new CSReqHeart()));
    }
}
