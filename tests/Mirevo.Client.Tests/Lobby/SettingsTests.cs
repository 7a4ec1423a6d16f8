namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class SettingsTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public SettingsTests()
    {
        _lobby.Run(3);
        UISettings.OpenUI();
        _lobby.Run(1);
    }

    public void Dispose() => _lobby.Dispose();

    static GameSettings Settings => GameSettings.Instance;

    /// <summary>Closing the window is as good as turning to another page.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SoundIsHeardAtOnceAndStoredLater(bool closes)
    {
        var slider = _lobby.Find("BgmSlider").Get<Slider>()!;
        slider.Value = .3f;
        Click("AudioBtnOn");
        Assert.Equal((.3f, false), (AudioManager.Instance.BgmVolume, AudioManager.Instance.AudioEnable));
        Assert.Equal((1f, true), (Settings.BgmVolume, Settings.AudioOn));
        Assert.False(_lobby.Find("AudioSlider").Get<Slider>()!.Interactable);
        if (closes)
            _lobby.Content.Press(KeyCode.Escape);
        else
            Turn(AttachTab.UIHallPictureSet);
        Assert.Equal((.3f, false), (Settings.BgmVolume, Settings.AudioOn));
        _lobby.Run(1);
        Assert.Equal((!closes, closes), (UISettings.HasInstance, HallMainState.IsInstanceActive));
        Assert.Empty(_lobby.Content.Complaints);
    }

    [Fact]
    public void QualityCountsAtOnceAndStays()
    {
        Turn(AttachTab.UIHallPictureSet);
        var (page, rate) = (_lobby.Find("UIHallPictureSet(Clone)"), Time.TargetRate);
        Click("Quality2");
        Click("Fps1");
        _lobby.Find("Notch").Get<Slider>()!.Value = .5f;
        Assert.Equal((RenderLevel.High, 3, 60, 60f, 1),
            (RenderLevelManager.Instance.CurLevel, Quality.Index, Time.TargetRate, Settings.BattleNotchAdjust, Settings.spectatorBullet));
        Turn(AttachTab.UIHallAudioSet);
        Turn(AttachTab.UIHallPictureSet);
        Assert.Same(page, _lobby.Find("UIHallPictureSet(Clone)"));
        RenderLevelManager.DestroyInstance();
        Assert.Equal((RenderLevel.High, TargetFrameRateLevel.High),
            (RenderLevelManager.Instance.CurLevel, RenderLevelManager.Instance.CurRateLevel));
        Time.TargetRate = rate;
    }

    /// <summary>Showing the page tells the server nothing.</summary>
    [Fact]
    public void BattleOptionsAreKeptAndTheServerHearsOfItsOwn()
    {
        (Settings.AutoBattleEquip, Settings.AutoBattlePosition) = (false, false);
        Turn(AttachTab.UIHallBattleSet);
        Assert.False(HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspReportSetting));
        _lobby.Find("AutoBattleTrust").Get<SwitchButton>()!.CurState = 1;
        Assert.Equal((true, true, true), (Settings.AutoBattleTrust, Settings.AutoBattleEquip, Settings.AutoBattlePosition));
        _lobby.Find("AutoSwitchScene").Get<SwitchButton>()!.CurState = 1;
        Assert.False(Settings.AutoSwitchScene);
        _lobby.Find("BattleAutoAssembleChessBtn").Get<SwitchButton>()!.CurState = 0;
        Assert.Equal(0u, LobbyGame.Asked[^1].ReportSetting.Settings[(uint)BattleParamType.AutoAssembleChess]);
        Assert.Equal((0u, 1u),
            (Settings.GetBattleSetting(BattleParamType.AutoAssembleChess),
                Settings.GetBattleSetting(BattleParamType.AutoSendChessToBattle)));
    }

    [Fact]
    public void SliderOfCommentsIsThePlayersOwnChoiceUntilHeDropsIt()
    {
        Turn(AttachTab.UIHallChatBulletSet);
        var (control, density) = (_lobby.Find("bulletControl").Get<SwitchButton>()!, _lobby.Find("bulletDense").Get<Slider>()!);
        Assert.Equal((0, .5f, false), (control.CurState, density.Value, Settings.manuallyBullet));
        density.Value = .8f;
        Assert.Equal((1, .8f, true), (control.CurState, Settings.bulletDenseAdjust, Settings.manuallyBullet));
        control.CurState = 0;
        Assert.Equal((0, .5f, false), (control.CurState, Settings.bulletDenseAdjust, Settings.manuallyBullet));
    }

    /// <summary>No server answers here.</summary>
    [Fact]
    public void OnlyTheServerChangesWhoSeesResults()
    {
        Turn(AttachTab.UIHallFrinedSet);
        Click("Invite1");
        Click("History0");
        var results = _lobby.Find("PvpPermissions").Get<TabButtonGroup>()!;
        Assert.Equal((GameSettings.AllowInviteOptionType.Friends, 2), (Settings.AllowInviteOption, results.CurIndex));
        SelfPlayerInfo.PlayerInfo.permission.ShowPvpHistory = HISTORYPVPSHOWPERMISSION.ShowpermissionFans;
        Social.FriendsDataMgr.Instance.OnFriendDataChange.Invoke();
        Assert.Equal(1, results.CurIndex);
    }

    void Click(string name) => _lobby.Content.Click(_lobby.Find(name));

    void Turn(uint page)
    {
        UISettings.Instance.InitUI(page);
        _lobby.Run(.5f);
    }
}
