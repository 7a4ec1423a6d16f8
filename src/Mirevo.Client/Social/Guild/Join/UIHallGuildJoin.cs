namespace Mirevo.Client.Social;

/// <summary>For players without a guild: guilds to join, invitations, and the way to an own one.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildJoin")]
public class UIHallGuildJoin : UIGuildBase<UIHallGuildJoin>, IScreen<UIHallGuildJoin>
{
    const float MenuGap = 60;

    public UICommonMenu UICommonMenu;
    public UIGuildListView UIGuildRecommendView, UIGuildInviteView;
    public InputField SearchInputField;
    public UIGuildInfoView Card;
    public Node SearchBar, ButtonApply, ButtonApplyed, ButtonAccept, ButtonRefuse;
    public Text TextJoinCD;

    uint _tab = AttachTab.UIGuildRecommendView;

    protected override bool NeedsGuild => false;

    static GuildManager Guilds => GuildManager.Instance;

    bool IsInvite => _tab == AttachTab.UIGuildInviteView;

    UIGuildListView Shown => IsInvite ? UIGuildInviteView : UIGuildRecommendView;

    CGuild.Brief? Chosen => Shown.SelectData as CGuild.Brief;

    /// <param name="arg">The <see cref="AttachTab"/> of a list.</param>
    public static void OpenUI(object? arg = null)
    {
        if (Guilds.HasGuild())
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_02");
        else
            HallGuildJoinState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        IsVisable = true;
        if (HasInstance)
            Instance.ShowMenu(arg is IConvertible ? Convert.ToUInt32(arg, null) : AttachTab.UIGuildRecommendView);
    }

    public void Refresh() => AskForList(showTips: true);

    public void Search()
    {
        if (SearchInputField.Text.Trim() is not { Length: > 0 } id)
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_11");
        else
            Guilds.ReqGuildInfo(id, guild =>
            {
                if (IsDestroyed)
                    return;
                SearchInputField.Text = "";
                UIGuildRecommendView.ShowFound(guild);
            });
    }

    public void Apply() => Join(isInvite: false);

    public void Accept() => Join(isInvite: true);

    public void Refuse()
    {
        if (Chosen is { } guild)
            Guilds.ReqGuildRefusedInvited(guild.Id);
    }

    public static void Create() => UIHallGuildCreateDetails.OpenUI();

    public override void OnClose()
    {
        HallGuildJoinState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        When(UIGuildRecommendView.Selected, ShowCard);
        When(UIGuildInviteView.Selected, ShowCard);
        RegEventHandler<CEvent.GuildListRefresh>(change =>
        {
            if (change.listType == (IsInvite ? GuildAttachTitleType.GuildInvite : GuildAttachTitleType.GuildRecommend))
            {
                if (change.HasOthers)
                    Shown.Renew();
                ShowList();
            }
            UICommonMenu.RefreshPointShow();
        });
        RegEventHandler<CEvent.GuildChange>(_ => UIHallGuildMain.OpenUI());
        RegEventHandler<CEvent.GuildApplySucceed>(_ => ShowCard(Chosen));
        CallRepeating(ShowWait, 0, 1);
    }

    void ShowMenu(uint tab) => UICommonMenu.CreateMenu(
    [
        Contex.Creat(AttachTab.UIGuildRecommendView, Localization.GetText("Guild_Join_UITab_01")),
        Contex.Creat(AttachTab.UIGuildInviteView, Localization.GetText("Guild_Join_UITab_02"),
            static () => Guilds.GuildInviteList.Count > 0),
    ], tab, entry =>
    {
        _tab = entry.id;
        HallGuildJoinState.Remember(_tab);
        UIGuildRecommendView.Node.SetActive(!IsInvite);
        UIGuildInviteView.Node.SetActive(IsInvite);
        SearchBar.SetActive(!IsInvite);
        ShowList();
        AskForList(showTips: false);
    }, null, MenuGap);

    void AskForList(bool showTips)
    {
        if (IsInvite)
            Guilds.ReqGuildInviteList(Shown.IsShowLocalArena, showTips: showTips);
        else
            Guilds.ReqGuildList(Shown.IsShowLocalArena, showTips: showTips);
    }

    void ShowList() =>
        Shown.Show(IsInvite ? Guilds.GuildInviteList : Guilds.GuildRecommendList, GuildUtility.OwnCountry);

    void ShowCard(IGuildComparer? entry)
    {
        var guild = entry as CGuild.Brief;
        var hasApplied = guild != null && Guilds.HasApplyedThisGuild(guild.Id);
        Card.Node.SetActive(guild != null);
        ButtonApply.SetActive(guild != null && !IsInvite && !hasApplied);
        ButtonApplyed.SetActive(!IsInvite && hasApplied);
        ButtonAccept.SetActive(guild != null && IsInvite);
        ButtonRefuse.SetActive(guild != null && IsInvite);
        if (guild != null)
            Card.SetBaseInfo(guild);
        ShowWait();
    }

    void ShowWait()
    {
        var wait = Guilds.ExitCD;
        TextJoinCD.Node.SetActive(wait > 0 && Chosen != null);
        if (wait > 0)
            TextJoinCD.Content = Localization.GetText("Guild_Join_UIContent_08", Util.TimeToString((uint)wait, 3, true));
    }

    void Join(bool isInvite)
    {
        if (Chosen is { } guild)
            Guilds.ReqGuildApply(guild, isInvite);
    }
}

public class HallGuildJoinState : BriefScreenState<HallGuildJoinState, UIHallGuildJoin>;
