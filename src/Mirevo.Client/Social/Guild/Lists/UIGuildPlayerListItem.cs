namespace Mirevo.Client.Social;

/// <summary>A member, an applicant, or somebody to invite.</summary>
public class UIGuildPlayerListItem : UIGuildListItemBase
{
    public Node HeadRoot;
    public Image RankIcon;

    /// <summary>Each kind of list has some of these.</summary>
    [Optional] public Text? TextRole, TextWeekActive, TextLoginTime, TextApplyTime, TextLevel;

    UIHeadBoxItem? _head;

    protected override void SetItem(IGuildComparer entry)
    {
        if (entry is not CGuild.GuildPlayerBase { BaseInfo: { } player })
            return;
        UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
        RankIcon.SetSpriteDynamic(CupDataMgr.Instance.GetCupDataByCupID(player.Cup)?.Icon2);
        TextRole?.Content = GuildUtility.GetGuildRoleTypeName(entry.Role);
        TextWeekActive?.Content = entry.WAU.ToCachedString();
        TextLoginTime?.Content = GuildUtility.GetPlayerOnlineStateDesc(player);
        TextApplyTime?.Content = Util.GetTimePastDesc(entry.ApplyTime);
        TextLevel?.Content = entry.Level.ToCachedString();
    }
}
