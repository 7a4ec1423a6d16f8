namespace Mirevo.Client.Social;

/// <summary>Gives a member another role, or removes the member.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildMemberManagement")]
[With<UIHallGuildMembers>]
public class UIGuildMemberManagement : UIGuildBase<UIGuildMemberManagement>
{
    public UIGuildPlayerCard Player;
    public Text TextRole;
    public Node BtnSetLeader, BtnRemove;
    public UIGuildRoleItem RoleItem;

    readonly List<UIGuildRoleItem> _guildRoleItems = [];
    string _id = "";

    static GuildManager Guilds => GuildManager.Instance;

    /// <summary>The entry can be another one than before: lists are replaced.</summary>
    CGuild.Member? Member => Guilds.Guild.GetMember(_id);

    public static void OpenUI(CGuild.Member? member)
    {
        if (!GuildUtility.CheckCanChangeTargetRole(member))
            return;
        ShowPopup();
        Instance._id = member!.Id;
        Instance.Show();
    }

    public void SetLeader() => Lose("Guild_Member_WindowContent_02", "Guild_Member_UIButtom_03",
        static member => Guilds.ReqGuildSetRole(member, GUILDROLETYPE.Owner));

    public void Remove() => Lose("Guild_Member_WindowContent_01", "Guild_Member_UIButtom_02",
        static member => Guilds.ReqGuildKick(member.Id));

    protected override void OnInitialize()
    {
        base.OnInitialize();
        RoleItem.Node.SetActive(false);
        RegEventHandler<CEvent.GuildListRefresh>(change =>
        {
            if (change.listType == GuildAttachTitleType.GuildMember)
                Show();
        });
    }

    /// <summary>Closes when there is no office left that the player could give or take.</summary>
    void Show()
    {
        var offices = Array.FindAll(GuildUtility.Offices, GuildUtility.HasOperateTargetRoleAuthority);
        if (offices.Length == 0 || Member is not { } member || !GuildUtility.IsAbove(member))
        {
            Close();
            return;
        }
        if (member.BaseInfo is { } player)
            Player.Set(player);
        TextRole.Content = GuildUtility.GetGuildRoleTypeName(member.Role);
        BtnSetLeader.SetActive(Guilds.Guild.MemberMe is { Role: GUILDROLETYPE.Owner });
        BtnRemove.SetActive(Guilds.HasAuthority(GuildAuthorityType.KickMember));
        _guildRoleItems.ShowFor(offices, RoleItem, RoleItem.Node.Parent!, (item, role) => item.Set(role, role == member.Role, SetRole));
    }

    void SetRole(GUILDROLETYPE role) => UIPopupDialog.Confirm(
        Localization.GetText(role == GUILDROLETYPE.Member ? "Guild_Member_WindowContent_08" : "Guild_Member_WindowContent_07",
            GuildUtility.GetGuildRoleTypeName(role)),
        ForMember(member => Guilds.ReqGuildSetRole(member, role)), "Guild_Member_UIButtom_01");

    /// <summary>The player can't take it back alone.</summary>
    void Lose(string question, string deed, Action<CGuild.Member> agreed) =>
        UIPopupDialog.ConfirmLoss(Localization.GetText(question), deed, ForMember(member =>
        {
            agreed(member);
            Close();
        }));

    /// <summary>Acts on the one whom the question was about.</summary>
    Action ForMember(Action<CGuild.Member> agreed)
    {
        var id = _id;
        return () =>
        {
            if (Guilds.Guild.GetMember(id) is { } member)
                agreed(member);
        };
    }
}
