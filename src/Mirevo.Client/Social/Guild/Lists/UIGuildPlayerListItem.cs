namespace Mirevo.Client.Social;

/// <summary>A member, an applicant, or somebody to invite.</summary>
public class UIGuildPlayerListItem : UIGuildListItemBase
{
    public Node HeadRoot;

    /// <summary>The rank's class, and its step there.</summary>
    public Image RankIcon, RankLevel;

    /// <summary>Each kind of list has some of these.</summary>
    [Optional] public Text? TextRole, TextWeekActive, TextLoginTime, TextApplyTime, TextLevel;

    UIHeadBoxItem? _head;

    protected override void SetItem(IGuildComparer entry)
    {
        if (entry is not CGuild.GuildPlayerBase { BaseInfo: { } player })
            return;
        UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
        var cup = CupDataMgr.Instance.GetCupDataByCupID(player.Cup);
        RankIcon.SetSpriteDynamic(cup?.Icon2);
        RankLevel.SetSpriteDynamic(cup?.Icon3);
        TextRole?.Content = GuildUtility.GetGuildRoleTypeName(entry.Role);
        TextWeekActive?.Content = entry.WAU.ToCachedString();
        TextLoginTime?.Content = GuildUtility.GetPlayerOnlineStateDesc(player);
        TextApplyTime?.Content = Util.GetTimePastDesc(entry.ApplyTime);
        TextLevel?.Content = entry.Level.ToCachedString();
    }
}
