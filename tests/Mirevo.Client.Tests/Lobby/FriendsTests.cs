namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class FriendsTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>Or the button beside the one who was found before follows the wrong player.</summary>
    [Fact]
    public void ASearchThatFindsNobodyShowsNobody()
    {
        UIPopupAddFriendMenu.ShowPopup();
        var window = UIPopupAddFriendMenu.Instance;
        Search("PIM", new CSRspPlayerDetailInfo { Infos = { new CSDTPlayerDetailInfo { BaseInfo = new() { Id = "PIM" }, Stat = new() } } });
        Assert.True(window.Result.ActiveSelf);
        Search("NOBODY", new CSRspPlayerDetailInfo());
        Assert.False(window.Result.ActiveSelf);

        void Search(string id, CSRspPlayerDetailInfo answer)
        {
            Util.OperateCD.RemoveOperate("FindFriend");
            window.SearchInputField.Text = id;
            window.OnSearchBtnCall();
            HallConnector.Instance.Network.Pretend(CSMsgID.RspPlayerDetailInfo, answer);
        }
    }

    /// <summary>"Follow" in an open menu would mean the opposite now.</summary>
    [Fact]
    public void AMenuEndsWhenTheFriendsChange()
    {
        _ = FriendsDataMgr.Instance;
        var player = PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = "PIM", UsrName = "Pim" })!;
        UIPopupPlayerMenu.ShowMenu(player, GroupType.Fans, UIToolBar.Instance.RectNode, null);
        Assert.True(UIPopupPlayerMenu.HasInstance);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { Follows = { ["PIM"] = true } });
        lobby.Run(1);
        Assert.False(UIPopupPlayerMenu.HasInstance);
    }

    [Fact]
    public void TheSwitchOfVisibilityFollowsTheServerAndAsksNothingByItself()
    {
        UIHallSocialPanel.OpenUI(UIToolBar.Instance.Node);
        var visibility = UIHallSocialPanel.Instance.togInvisible;
        visibility.Switch(isCallback: true);
        Answer(RESULT.Fail, FRIENDINVISIBLE.None);
        Assert.Equal(1, visibility.CurState);

        visibility.Switch(isCallback: true);
        visibility.Switch(isCallback: true); // before the first answer
        Answer(RESULT.Success, FRIENDINVISIBLE.True);
        Answer(RESULT.Success, FRIENDINVISIBLE.False);
        Answer(RESULT.Success, FRIENDINVISIBLE.True); // to nobody
        Assert.Equal((1, false), (visibility.CurState, SelfPlayerInfo.FriendInvisible));

        static void Answer(RESULT result, FRIENDINVISIBLE state)
        {
            var answer = new CSTcpMsg(CSMsgID.RspSetFriendInvisiable, new CSRspSetFriendInvisible { Invisible = state });
            answer.Rsp.ErrCode = result;
            HallConnector.Instance.Network.Pretend(answer);
        }
    }
}
