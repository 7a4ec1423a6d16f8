namespace Mirevo.Client.Tests.Net;

[Collection(nameof(Game))]
public sealed class AskTests : IDisposable
{
    readonly LobbyGame _lobby = new();
    readonly List<string> _heard = [];

    public void Dispose() => _lobby.Dispose();

    /// <summary>An answer without its message can't be read, so it is no success. The last case is a lost link.</summary>
    [Theory]
    [InlineData(RESULT.Success, true, "done ended", false)]
    [InlineData(RESULT.Fail, false, "ended", true)]
    [InlineData(RESULT.Success, false, "ended", true)]
    [InlineData(null, false, "lost", true)]
    public void EveryEndFreesTheScreenAndSaysWhatFailed(RESULT? code, bool hasMessage, string expected, bool tells)
    {
        Ask();
        Assert.True(UIScreenLock.HasInstance);
        if (code is { } result)
            Answer(result, hasMessage);
        _lobby.Run(code == null ? 9 : .1f);
        Assert.Equal((expected, false, tells), (string.Join(' ', _heard), UIScreenLock.HasInstance, UIPopupTips.HasInstance));
    }

    [Fact]
    public void QuestionsThatFollowEachOtherAreAllAnswered()
    {
        Ask(quiet: true);
        Ask();
        Ask();
        Answer(RESULT.Success, true);
        Answer(RESULT.Success, true);
        _lobby.Run(.1f);
        Assert.True(UIScreenLock.HasInstance);
        Answer(RESULT.Success, true);
        _lobby.Run(.1f);
        Assert.Equal(("done ended done ended done ended", false), (string.Join(' ', _heard), UIScreenLock.HasInstance));
    }

    [Fact]
    public void NothingIsLeftOfItAfterTheLogout()
    {
        Ask();
        var states = new Fsm();
        states.RegisterState(LogoutState.CreateInstance());
        states.EnterState(LogoutState.Name);
        _lobby.Run(.1f);
        Assert.Equal(("lost", false, false), (string.Join(' ', _heard), UIScreenLock.HasInstance, UIPopupTips.HasInstance));
        LogoutState.DestroyInstance();
    }

    void Ask(bool quiet = false) => Hall.Ask(new CSReqGetMailAward { Id = 1 }, (CSRspGetMailAward _) => _heard.Add("done"),
        ended: answer => _heard.Add(answer == null ? "lost" : "ended"), quiet: quiet);

    static void Answer(RESULT code, bool hasMessage)
    {
        var answer = hasMessage ? new CSTcpMsg(CSMsgID.RspGetMailAward, new CSRspGetMailAward()) : new CSTcpMsg(CSMsgID.RspGetMailAward);
        answer.Rsp.ErrCode = code;
        HallConnector.Instance.Network.Pretend(answer);
    }
}
