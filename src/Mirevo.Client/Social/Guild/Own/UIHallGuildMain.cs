namespace Mirevo.Client.Social;

/// <summary>The player's guild: its card, what has happened, and the ways to the chat and to the members.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildMain")]
public class UIHallGuildMain : UIGuildBase<UIHallGuildMain>, IScreen<UIHallGuildMain>
{
    /// <summary>The player wants to invite a friend, and chooses one on this window.</summary>
    public static readonly Signal<Node> FriendWanted = new();

    public UIGuildInfoView Card;
    public ScrollViewFiller LogList;
    public Text TextQuit;
    public Node LogItem, ImageEmptyBG, ImageRedPoint;
    public Node BtnChangeName, BtnNoticeChange, BtnTagChange, BtnChangeIcon, BtnLimit, ButtonRecruit, ButtonInvite;

    readonly GuildLogRows _logRows = new();

    static GuildManager Guilds => GuildManager.Instance;

    static CGuild Guild => Guilds.Guild;

    static string QuitKey => IsLeader ? "Guild_Disband" : "Guild_MainPage_UIButtom_05";

    static bool IsLeader => Guild.MemberMe is { Role: GUILDROLETYPE.Owner };

    public static void OpenUI(object? arg = null)
    {
        if (Guilds.HasGuild(showTips: true))
            HallGuildMainState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null) => IsVisable = true;

    public static void Rename() => UIGuildRename.ShowPopup();

    public static void ChangeNotice() => UIGuildChangeNotice.ShowPopup();

    public static void Recruit() => UIGuildRecruit.ShowPopup();

    public void Invite() => FriendWanted.Invoke(Node);

    public static void ShowMembers() => UIHallGuildMembers.OpenUI();

    public static void ChangeLimit() => UIGuildJoinCondition.ShowPopup();

    public static void ChangeTags() => UIGuildSelectTags.OpenUI(Guild.baseInfo.Tags, tags =>
    {
        if (!tags.SequenceEqual(Guild.baseInfo.Tags))
            Guilds.ReqGuildModify(new CSReqGuildModify { Tags = { tags } }, GuildAuthorityType.ChangeTags);
    });

    /// <summary>The emblem itself leads here too, for everybody.</summary>
    public static void ChangeLogo()
    {
        if (Guilds.HasAuthority(GuildAuthorityType.ChangeLogo, showTips: true))
            UIGuildSelectLogo.OpenUI(Guild.baseInfo.Sign, CfgDataMgr.Instance.GetGuildCommonCfg()?.ChangePatternConsume ?? new(),
                logo => Guilds.ReqGuildModify(new CSReqGuildModify { Sign = logo }, GuildAuthorityType.ChangeLogo));
    }

    /// <summary>A leader ends the guild.</summary>
    public static void Quit() => UIPopupDialog.ConfirmLoss(
        Localization.GetText(IsLeader ? "Guild_MainPage_WindowContent_02" : "Guild_MainPage_WindowContent_01",
            Util.TimeToString((uint)GuildManager.RejoinCd, 3, bClearTail: true)), QuitKey,
        IsLeader ? Guilds.ReqGuildDismiss : Guilds.ReqGuildExit);

    public override void OnClose() => HallGuildMainState.GoBack();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        LogItem.SetActive(false);
        RegEventHandler<CEvent.GuildInfoChanged>(_ => ShowCard());
        RegEventHandler<CEvent.GuildLogChanged>(_ => ShowLog());
        RegEventHandler<CEvent.GuildMemberRoleChange>(_ => ShowCard());
        RegEventHandler<CEvent.GuildListRefresh>(_ => ImageRedPoint.SetActive(Guild.HasApplyRedPoint()));
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        ShowCard();
        ShowLog();
        Guilds.ReqGuildHome(); // activity and level are told only when somebody asks
    }

    protected override void LeaveGuild() => HallGuildMainState.ReturnToLobby();

    void ShowCard()
    {
        Card.SetBaseInfo(new CGuild.Brief(Guild.baseInfo));
        TextQuit.Content = Localization.GetText(QuitKey);
        ImageRedPoint.SetActive(Guild.HasApplyRedPoint());
        BtnChangeName.SetActive(Guilds.HasAuthority(GuildAuthorityType.ChangeName));
        BtnNoticeChange.SetActive(Guilds.HasAuthority(GuildAuthorityType.ChangeNotice));
        BtnTagChange.SetActive(Guilds.HasAuthority(GuildAuthorityType.ChangeTags));
        BtnChangeIcon.SetActive(Guilds.HasAuthority(GuildAuthorityType.ChangeLogo));
        BtnLimit.SetActive(Guilds.HasAuthority(GuildAuthorityType.ChangeJoinLimit));
        ButtonRecruit.SetActive(Guilds.HasAuthority(GuildAuthorityType.Recruit));
        ButtonInvite.SetActive(Guilds.HasAuthority(GuildAuthorityType.Invite));
    }

    /// <summary>The end is in sight.</summary>
    void ShowLog()
    {
        var rows = _logRows.Of(Guild.Logs);
        ImageEmptyBG.SetActive(rows.Count == 0);
        (LogList.Template, LogList.ItemsParams) = (LogItem, rows);
        LogList.RefreshItems();
        LogList.SkipToIndex(rows.Count);
        LogList.RefreshItems();
    }
}

public class HallGuildMainState : BriefScreenState<HallGuildMainState, UIHallGuildMain>
{
    public override void OnEnterState(object? arg)
    {
        // Going back must not lead to the guild search, now that the player has a guild.
        (ParentFsm as StackFsm)?.RemoveTargetState(HallGuildCreateState.Name);
        (ParentFsm as StackFsm)?.RemoveTargetState(HallGuildJoinState.Name);
        base.OnEnterState(arg);
    }
}
