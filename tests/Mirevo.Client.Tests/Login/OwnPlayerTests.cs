using Google.Protobuf;

namespace Mirevo.Client.Tests.Login;

/// <summary>What the server says about the player while the game runs.</summary>
[Collection(nameof(Game))]
public class OwnPlayerTests : IDisposable
{
    readonly GameContent _content = new();
    readonly CSTcpMsgCallbackDict _server = new();

    public OwnPlayerTests() => _server.RegisterMsgCallback(new SelfPlayerInfo());

    public void Dispose()
    {
        SelfPlayerInfo.FunctionSwitch = null;
        _content.Dispose();
    }

    /// <summary>Nobody chats below 40; below 60 players under level 5 don't, and above it those under level 2.</summary>
    [Theory]
    [InlineData(39, 30, false, true, true)]
    [InlineData(50, 4, true, false, true)]
    [InlineData(50, 5, true, true, true)]
    [InlineData(80, 1, true, true, false)]
    [InlineData(80, 2, true, true, true)]
    public void ALowCreditTakesTheChatAway(uint score, uint level, bool first, bool second, bool third)
    {
        SelfPlayerInfo.PlayerInfo.Level = level;
        var credit = new CSNtfCreditScore { Score = score };
        credit.Config.Add(new CreditCfgItem { ActId = 1, ThresholdLo = 0, ThresholdHi = 40 });
        credit.Config.Add(new CreditCfgItem { ActId = 2, ThresholdLo = 41, ThresholdHi = 60, LimitLv = 5 });
        credit.Config.Add(new CreditCfgItem { ActId = 3, ThresholdLo = 61, LimitLv = 2 });
        Tell(CSMsgID.NtfCreditScore, credit);
        Assert.Equal((first, second, third),
            (SelfPlayerInfo.CreditScoreLimit_1, SelfPlayerInfo.CreditScoreLimit_2, SelfPlayerInfo.CreditScoreLimit_3));
    }

    [Fact]
    public void FeaturesAreClosedForAllOrForOne()
    {
        Tell(CSMsgID.NtfSwitchSysSet, new CSNtfSwitchSet { SwitchTypeList = { (SWITCHTYPE)3, (SWITCHTYPE)4 } });
        Tell(CSMsgID.NtfSwitchPlayerSet, new CSNtfSwitchSet { SwitchTypeList = { (SWITCHTYPE)4 } });
        Tell(CSMsgID.NtfSwitchSysSet, new CSNtfSwitchSet());
        Assert.True(SelfPlayerInfo.CheckFunctionOpen((SWITCHTYPE)3, bShowTips: false));
        Assert.False(SelfPlayerInfo.CheckFunctionOpen((SWITCHTYPE)4, bShowTips: false));
        Tell(CSMsgID.NtfSwitchPlayerSet, new CSNtfSwitchSet());
        Assert.True(SelfPlayerInfo.CheckFunctionOpen((SWITCHTYPE)4, bShowTips: false));
    }

    [Fact]
    public void ChildrenAreKeptFromWhatTheirAgeForbids()
    {
        Util.SetSvrUtcTime(new DateTimeOffset(2024, 5, 15, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds());
        SelfPlayerInfo.FunctionSwitch = new() { PlayLimits = { new PlayLimit { Age = 7 }, new PlayLimit { Age = 11, Count = 5 } } };
        Assert.Equal(8u, SelfPlayerInfo.LeastAgeLimit);
        Assert.True(SelfPlayerInfo.CheckAgeOk(new DateTime(2016, 5, 31))); // by months
        Assert.False(SelfPlayerInfo.CheckAgeOk(new DateTime(2016, 6, 1)));
    }

    void Tell(CSMsgID id, IMessage message) => Assert.True(_server.HandleMessage(new CSTcpMsg(id, message)));
}
