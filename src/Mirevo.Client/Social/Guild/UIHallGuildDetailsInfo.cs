namespace Mirevo.Client.Social;

/// <summary>The card of any guild, from wherever somebody asks for it.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildDetailsInfo")]
public class UIHallGuildDetailsInfo : UIClosableMenu<UIHallGuildDetailsInfo>
{
    public UIGuildInfoView Card;
    public Node BtnApply;

    CGuild.Brief? _guild;

    /// <param name="arg">A <see cref="CGuild.Brief"/>; nothing for the player's own guild.</param>
    public static void OpenUI(object? arg = null)
    {
        var own = GuildManager.Instance.Guild;
        var guild = arg as CGuild.Brief ?? (own.Validate ? new CGuild.Brief(own.baseInfo) : null);
        if (guild == null)
            return;
        ShowPopup();
        Instance._guild = guild;
        Instance.Card.SetBaseInfo(guild);
        Instance.BtnApply.SetActive(!own.Validate && !GuildManager.Instance.HasApplyedThisGuild(guild.Id));
    }

    public void Apply()
    {
        if (_guild is { } guild)
            GuildManager.Instance.ReqGuildApply(guild, isInvite: false);
        Close();
    }
}
