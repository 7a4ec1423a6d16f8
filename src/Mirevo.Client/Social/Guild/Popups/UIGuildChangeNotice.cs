namespace Mirevo.Client.Social;

/// <summary>What the player's guild says about itself.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildChangeNotice")]
[With<UIHallGuildMain>]
public class UIGuildChangeNotice : GuildTextWindow<UIGuildChangeNotice>
{
    protected override uint? Longest => Rules?.MaxAnnouncement;

    protected override string Before => Guilds.Guild.baseInfo.Notice;

    /// <summary>A guild can't take its notice away: to the server, an empty one means that nothing changes.</summary>
    protected override void Send(string text)
    {
        if (text == "" && Before != "")
            UIPopupTips.ShowLocalized("Guild_Change_WindowContent_02");
        else if (text != Before)
            Guilds.ReqGuildModify(new CSReqGuildModify { Notice = text }, GuildAuthorityType.ChangeNotice);
        Close();
    }
}
