namespace Mirevo.Client.Social;

/// <summary>Who can join the player's guild.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildJoinCondition")]
[With<UIHallGuildMain>]
public class UIGuildJoinCondition : UIGuildBase<UIGuildJoinCondition>
{
    public Toggle AuditToggle, AutoToggle;
    public Text TextLimitRank;

    int _limitCup;

    static GuildBaseInfo Now => GuildManager.Instance.Guild.baseInfo;

    public void ChangeRank() => UISelectRankLimit.OpenUI(_limitCup, ShowRank);

    public void OnBtnOk()
    {
        if (AuditToggle.IsOn != Now.RequirePermit || _limitCup != Now.RequireCup)
            GuildManager.Instance.ReqGuildModify(new CSReqGuildModify
            {
                RequirePermit = AuditToggle.IsOn
                    ? GUILDPERMITTYPE.GuildpermitLimit : GUILDPERMITTYPE.GuildpermitFree, RequireCup = _limitCup,
            }, GuildAuthorityType.ChangeJoinLimit);
        Close();
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        (Now.RequirePermit ? AuditToggle : AutoToggle).IsOn = true;
        ShowRank(Now.RequireCup);
    }

    void ShowRank(int cup)
    {
        if (IsDestroyed)
            return;
        _limitCup = cup;
        TextLimitRank.Content = GuildUtility.NameOfRank(cup);
    }
}
