namespace Mirevo.Client.Social;

/// <summary>Asks everybody to join, in the chat for invitations.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildRecruit")]
[With<UIHallGuildMain>]
public class UIGuildRecruit : GuildTextWindow<UIGuildRecruit>
{
    protected override uint? Longest => Rules?.MaxRecruit;

    protected override string Before => Guilds.Guild.baseInfo.RecruitNotice;

    protected override void Send(string text) => Guilds.ReqGuildRecruit(text, () =>
    {
        if (IsDestroyed)
            return;
        Close();
        FunctionSkip.OpenUI("UIChat", EChatType.INVITE_CHAT);
    });
}
