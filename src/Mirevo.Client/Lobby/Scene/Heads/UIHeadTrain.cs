namespace Mirevo.Client.Lobby;

/// <summary>Name and rank above a figure in the lobby. In a team, pressing it opens a menu for that player.</summary>
public class UIHeadTrain : UIHeadInfoBase
{
    CRoleObject? _displayRole;
    UIHeadInfoBtn? _uiHeadInfoBtn;
    [Authored] ScrollRoleText _textName;
    [Authored] Image _picCup, _picCupLv;
    [Authored] Node _picCaptain, _picReady, _picLeaveTeam, _picBack;

    /// <summary>For when the podium has taken the place of the lobby.</summary>
    static readonly Vector2 _outOfSight = new(0, -10_000);

    /// <summary>Keeps the plate visible when its figure is off the screen.</summary>
    Vector2 _markBackWith;

    bool _isMySelf;

    PlayerInfo? Shown => _displayRole?.PlayerInfo;

    public void Init(CRoleObject role)
    {
        _displayRole = role;
        _isMySelf = SelfPlayerInfo.IsSelf(role.PlayerInfo.UserId);
        UpdateText();
        if (!_isMySelf)
            PlayerInfoManager.Instance.RequestRankPlayerDetailInfo(role.PlayerInfo.UserId, OnDetails);
    }

    public void LeaveTeam() => UIHeadInfoBtn.AskToLeave();

    public void OpenActions()
    {
        if (_displayRole != null)
            _uiHeadInfoBtn = UIHead.SpownInfoBtn(_displayRole, anchoredPosition);
    }

    protected override void Initialize()
    {
        if (_picBack is RectNode back)
            _markBackWith = new Vector2(back.Rect.Width * 2 / 3, 0);
    }

    protected override void HookEnable()
    {
        Follow(Refresh, PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ActivityManager.Instance.SetNameNtfDlg);
        When(SelfPlayerInfo.LoginCallback, OnAccountChangeCallback);
        When(SelfPlayerInfo.UpdateShareRewardTip, OnRefreshShareTip);
        When(SelfPlayerInfo.CountryDataChgDlg, OnUpdateCountryData);
        When(SelfPlayerInfo.OnProvinceChange, OnProvinceChange);
        When(BagDataMgr.Instance.CancelSettingDlg, OnCancelSettingDlg);
        When(BagDataMgr.Instance.GoodsUsingDlg, OnGoodsUsingDlg);
        Follow(UpdateText, Localization.DataChgDlg, TeamManager.Instance.RefreshTeamStatus,
            PlayerInfoManager.Instance.OnPlayerStatusChange);
    }

    protected override void HookDisable()
    {
        if (_uiHeadInfoBtn is { IsDestroyed: false, Node.ActiveSelf: true })
            UIHead.Despown(_uiHeadInfoBtn);
        _uiHeadInfoBtn = null;
    }

    protected override void OnUpdate()
    {
        var isMain = UIHallMain.HasInstance;
        if (isMain)
        {
            var x = Math.Clamp(screenPosition.X, 0, Screen.Width);
            anchoredPosition = LocalOf(new Vector2(x, screenPosition.Y));
            MoveTo(screenPosition.X < 0 ? anchoredPosition + _markBackWith
                : screenPosition.X > Screen.Width ? anchoredPosition - _markBackWith
                : anchoredPosition);
        }
        else
            MoveTo(_outOfSight); // other screens have the scene without its figures
        if (Shown is not { } player)
            return;
        var team = TeamManager.Instance;
        _picReady.SetActive(team.HasTeam && team.IsReady(player.UserId));
        _picLeaveTeam.SetActive(team.HasTeam && _isMySelf);
        _picCaptain.SetActive(team.IsCaptain(player.UserId));
        _picBack.SetActive(isMain && team.HasTeam && !team.IsRoom);
    }

    /// <summary>Refreshes everything, because the player's record may have been replaced.</summary>
    void Refresh()
    {
        if (Shown is not { } player || PlayerInfoManager.Instance.GetPlayerInfo(player.UserId) is not { } fresh)
            return;
        _displayRole!.PlayerInfo = fresh;
        UpdateText();
    }

    void UpdateText()
    {
        if (Shown is not { } player)
            return;
        _textName.SetText(TeamManager.Instance.IsInTeam(player.UserId) && TeamTexts.Absence(player) is { } reason
            ? $"{player.UserName} ({reason})" : player.UserName);
        var isTeamRank = TeamManager.Instance.HasTeam && ModeMgr.Instance.CurrentMode is PVPMODE.TeamBattle or PVPMODE.TeamBattleRank;
        var score = !player.IsCurrSeason ? 0 : isTeamRank ? player.TMMR : player.MMR;
        var cup = CupDataMgr.Instance.GetCupDataByScore(score);
        _picCup.Node.SetActive(player.IsCurrSeason && cup != null);
        _picCupLv.Node.SetActive(cup != null);
        if (cup == null)
            return;
        _picCup.SetSpriteDynamic(cup.Icon2);
        _picCupLv.SetSpriteDynamic(cup.Icon3);
    }

    void OnDetails(PlayerInfo? player)
    {
        if (player == null || IsDestroyed || !Node.ActiveInTree || Shown?.UserId != player.UserId)
            return;
        _displayRole!.PlayerInfo = player;
        UpdateText();
    }

    void OnAccountChangeCallback(CSRspLogin rsp) => Refresh();

    void OnRefreshShareTip(bool isRefreshed) => Refresh();

    void OnUpdateCountryData(CountryData country, bool isAccepted)
    {
        if (isAccepted)
            Refresh();
    }

    void OnProvinceChange(uint province, bool isAccepted) => Refresh();

    void OnCancelSettingDlg(uint goodsId) => Refresh();

    void OnGoodsUsingDlg(GoodsData? goods) => Refresh();
}
