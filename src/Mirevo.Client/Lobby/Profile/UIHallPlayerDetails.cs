namespace Mirevo.Client.Lobby;

/// <summary>The main profile page, with portrait, level and rank. The local player can edit it here.</summary>
[ResourceConfig(resKey)]
public partial class UIHallPlayerDetails : UIAttach
{
    public const string resKey = "UI/Templates/Hall/MainPlayer/UIHallPlayerDetails";
    const float FlagScale = .82f;

    public GoodsShow Show;

    UIHeadBoxItem? _uIHeadBoxItem;
    [Authored] ScrollRoleText _textPlayerName;
    [Authored] Text _textMainID, _txtLv, _expProgressText;
    [Authored] Slider _sliExp;
    [Authored] Image _picCountry, _picDevice;
    [Authored] Node _playerParent, _btnChangeName, _btnLook, _changeCountryBtn, _btnExp, _btnShare, _tips, _others;
    [Authored] Text _fllowTxt, _textFollowCount, _textFansCount, _textAvatar, _textTrial;
    [Authored] Image _avatarRank;
    PlayerInfo? _playerInfo;

    public override uint param => AttachTab.UIHallPlayerDetails;

    static bool CanShare => !HallConnector.TagPackageCheckSkip && AppUtil.GetBuildChannelId() != "cb"
        && (!OrskParam.IsOrskChannel || OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_SharePersonal));

    bool isManPlayer => _playerInfo?.UserId == SelfPlayerInfo.PlayerInfo.UserId;

    public static UIHallPlayerDetails? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPlayerDetails;

    public void ChangeName() => UIHallModifyName.OpenUI();

    public void ChooseCountry() => FunctionSkip.OpenUIByChannelConfig();

    /// <summary>Editions can have rules of their own.</summary>
    public void ShowRules()
    {
        var key = GlobalConfig.Instance.GetChannelConfig()?.URLCodeKey;
        if (Localization.GetTextSimple(key) == "")
            key = "MainPlayer_URLCode";
        UIPopupRules.ShowLocalized(Localization.GetText(key), key!);
    }

    public void Share()
    {
        if (OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_SharePersonal))
            UIShareCommon.OpenUI(AttachTab.UISharePersonal);
        else
            UIHallShare.OpenUI();
    }

    /// <summary>The own avatar can be changed; where others come from is worth knowing, too.</summary>
    public void OpenAvatar()
    {
        if (isManPlayer)
            UIHallBag.OpenUI(AttachTab.UIHallBagChessPlayer);
        else if (_playerInfo?.ChessPlayer?.CurrentSkinData is { } skin)
            UIPopupGoodAccess.OpenUI(skin, mallGo: false, showTips: true, nameof(UIHallMainPlayer), AttachTab.UIHallPlayerDetails, null);
    }

    public static void ChangeLook() => UIModifyLook.OpenUI();

    /// <param name="arg">The <see cref="PlayerInfo"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is PlayerInfo player)
            _playerInfo = player;
        Refresh();
        ShowFigure();
    }

    public void OnBtnCopy()
    {
        Utility.CopyStringToClipboard(_playerInfo?.UserId);
        UIPopupTips.ShowLocalized("MainPlayer_6");
    }

    public void OnClickExp()
    {
        var (player, about) = (SelfPlayerInfo.PlayerInfo, Localization.GetText("MainPlayer_8"));
        if (!player.IsMaxLv && CfgDataMgr.Instance.GetAccountLevelData(player.Level) is { } level)
        {
            var candy = CfgDataMgr.Instance.GetAccountLevelData(player.Level + 1)?.Awards
                .Where(static award => GoodsData.Create(award.Id, award.Count)?.Type == ITEMTYPE.Money).Sum(static award => award.Count)
                ?? 0;
            about += candy > 0 ? Localization.GetText("MainPlayer_9", level.NeedExp - player.CurExp, candy)
                : Localization.GetText("MainPlayer_10", level.NeedExp - player.CurExp);
        }
        UIPopupTipsExt.ShowItem(_btnExp, Localization.GetText("MainPlayer_7"), about, eTipsPos.Above, isNeedShade: true);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        When(SelfPlayerInfo.LoginCallback, OnAccountChangeCallback);
        When(SelfPlayerInfo.CountryDataChgDlg, OnUpdateCountryData);
        When(SelfPlayerInfo.OnProvinceChange, OnProvinceChange);
        When(FriendsDataMgr.Instance.OnFriendDataChange, ShowFriendState);
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => ShowShareReward());
        When(BagDataMgr.Instance.GoodsUsingDlg, OnGoodsUsing);
        ShowFigure();
        Follow(ActivityManager.Instance.SetNameNtfDlg, Refresh);
    }

    public void ExplainDevice() =>
        UIPopupTipsExt.ShowItem(_picDevice.Node, "", Localization.GetText(PlayerDeviceSprite.GetTextKey(_playerInfo!.LastLoginDeviceType)),
            eTipsPos.Below, isNeedShade: true);

    /// <summary>Every login, including reconnects, replaces the player's record.</summary>
    void OnAccountChangeCallback(CSRspLogin rsp)
    {
        if (isManPlayer)
            _playerInfo = SelfPlayerInfo.PlayerInfo;
        Refresh();
    }

    void OnGoodsUsing(GoodsData? goods)
    {
        if (!isManPlayer)
            return;
        Refresh();
        ShowFigure();
    }

    void OnUpdateCountryData(CountryData? country, bool req) => ShowFlag();

    void OnProvinceChange(uint province, bool req) => ShowFlag();

    void Refresh()
    {
        if (_playerInfo is not { } player)
            return;
        UIHeadBoxItem.ShowAt(ref _uIHeadBoxItem, _playerParent)?.InitUI(player, OnChangeHeadIcon);
        _textPlayerName.SetText(player.UserName);
        player.SetNamePassPortInfo(null, _textPlayerName, -1, FontStyle.Bold);
        _textMainID.Content = Localization.GetText("MainPlayer_24", player.UserId);
        _picDevice.SetSpriteDynamic(player.GetDeviceSprite);
        foreach (var own in (ReadOnlySpan<Node>)[_btnChangeName, _btnLook, _changeCountryBtn, _btnExp])
            own.SetActive(isManPlayer);
        _btnShare.SetActive(isManPlayer && CanShare);
        _others.SetActive(!isManPlayer);
        ShowShareReward();
        ShowLevel(player);
        ShowFlag();
        InitCup(player);
        ShowFriendState();
        ShowGuild(player);
        ShowInviteCode();
        ShowPrivileges(player);
    }

    void ShowShareReward() => _tips.SetActive(isManPlayer && SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.UserInfo));

    void ShowFigure()
    {
        if (_playerInfo?.ChessPlayer is not { CurrentSkinData: { } skin } avatar)
            return;
        Show.ShowAvatar(avatar);
        _textAvatar.Content = skin.Name;
        _avatarRank.SetSpriteDynamic($"ui_inventory_pinzhi{(int)skin.Quality}");
        _textTrial.Node.SetActive(isManPlayer && skin is { ExpireTime: > 0, RemainTime: > 0 });
        if (_textTrial.Node.ActiveSelf)
            _textTrial.Content = Localization.GetText("GoodsSet_VT_2", Util.TimeToString((uint)skin.RemainTime, 2, bSimple: true));
    }

    void ShowLevel(PlayerInfo player)
    {
        _txtLv.Content = Localization.GetText("Team_26", player.Level);
        var needed = player.IsMaxLv ? null : CfgDataMgr.Instance.GetAccountLevelData(player.Level);
        _expProgressText.Content = needed == null ? Localization.GetText("MainPlayer_25") : $"{player.CurExp:N0}/{needed.NeedExp:N0}";
        _sliExp.Value = needed == null ? 1 : needed.NeedExp == 0 ? 0 : (float)player.CurExp / needed.NeedExp;
    }

    void ShowFlag()
    {
        if (_playerInfo is { } player)
            Util.SetAreaIdentifySprite(_picCountry, player.Country, player.Province, Util.ProvinceIconStyleType.big, FlagScale);
    }

    void ShowFriendState()
    {
        if (_playerInfo is not { } player)
            return;
        var friends = FriendsDataMgr.Instance;
        var (follows, fans) = isManPlayer
            ? ((uint)friends.GetFriendIdsByType(FRIENDTYPE.Follow).Count, friends.fansCount) : (player.followCount, player.fansCount);
        (_textFollowCount.Content, _textFansCount.Content) = ($"{follows:N0}", $"{fans:N0}");
        var isFollowed = friends.CheckFriendStatuByIdByType(player.UserId, FRIENDTYPE.Follow)
            || friends.CheckFriendStatuByIdByType(player.UserId, FRIENDTYPE.FollowEachOther);
        _fllowTxt.Content = Localization.GetText(isFollowed ? "Chat_UnFollow" : "Chat_Follow");
    }

    void OnChangeHeadIcon()
    {
        if (isManPlayer)
            UIHallBag.OpenUI(AttachTab.UIHallBagAvatar);
    }
}
