namespace Mirevo.Client.Social;

/// <summary>The card of any guild, from wherever somebody asks for it.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildDetailsInfo")]
public class UIHallGuildDetailsInfo : UIClosableMenu<UIHallGuildDetailsInfo>
{
    public UIGuildInfoView Card;
    public Node BtnApply;

    CGuild.Brief? _guild;

    public static void OpenUI(string guildId)
    {
        if (guildId == GuildManager.Instance.Guild.ID)
            Show(new CGuild.Brief(GuildManager.Instance.Guild.baseInfo));
        else
            GuildManager.Instance.ReqGuildInfo(guildId, Show);
    }

    public void Apply()
    {
        if (_guild is { } guild)
            GuildManager.Instance.ReqGuildApply(guild, isInvite: false);
        Close();
    }

    internal static void Show(CGuild.Brief guild)
    {
        ShowPopup();
        Instance._guild = guild;
        Instance.Card.SetBaseInfo(guild);
        Instance.BtnApply.SetActive(!GuildManager.Instance.Guild.Validate && !GuildManager.Instance.HasApplyedThisGuild(guild.Id));
    }
}
