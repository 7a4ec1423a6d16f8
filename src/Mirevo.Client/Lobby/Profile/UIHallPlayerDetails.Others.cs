namespace Mirevo.Client.Lobby;

/// <summary>What one can do with another player, and the guild.</summary>
public partial class UIHallPlayerDetails
{
    [Authored] Node _btnGuildLook, _btnGuildInvite;
    [Authored] Image _guildLogo;
    [Authored] Text _guildName;

    public void Follow() => FriendsDataMgr.Instance.OnFollowOrUnfollow(_playerInfo!.UserId);

    public void Chat() => UIChat.OpenUI(_playerInfo!.UserId);

    public void Report() => PlayerReportMgr.Instance.PlayerNameReport(_playerInfo!.UserId, _playerInfo.UserName);

    public void LookAtGuild() => GuildUtility.OpenGuildDetailInfo(_playerInfo!.GuildInfo.ID);

    public void InviteToGuild() => GuildManager.Instance.ReqGuildInvite(_playerInfo!.UserId, () => _btnGuildInvite.SetActive(false));

    void ShowGuild(PlayerInfo player)
    {
        var guild = player.GuildInfo;
        if (isManPlayer)
            guild.UpdateGuildInfo();
        _guildName.Content = guild.IsValid ? guild.Name : Localization.GetText("Guild_Invite_TipsContent_03");
        _guildLogo.Node.SetActive(guild.IsValid);
        GuildUtility.SetGuildLogo(_guildLogo, guild.LogoID);
        _btnGuildLook.SetActive(!isManPlayer && guild.IsValid);
        _btnGuildInvite.SetActive(!isManPlayer && !guild.IsValid && GuildUtility.CheckPlayerCanInvite(player));
    }
}
