namespace Mirevo.Client.Social;

static class OwnGuildInfo
{
    extension(App.PlayerGuildInfo info)
    {
        /// <summary>Copies the local player's own guild.</summary>
        public void UpdateGuildInfo()
        {
            if (GuildManager.Instance.Guild is { Validate: true } guild)
                (info.ID, info.Name, info.LogoID, info.RoleType) =
                    (guild.ID, guild.baseInfo.Name, guild.baseInfo.Sign, guild.MemberMe?.Role ?? GUILDROLETYPE.Roletypenull);
            else
                info.ClearGuildInfo();
        }
    }
}
