namespace Mirevo.Client.Social;

/// <summary>A guild that the player could join.</summary>
public class UIGuildJoinListItem : UIGuildListItemBase
{
    public Image ImageLogo;
    public Text TextLevel, TextCount, TextPlayerName;

    protected override void SetItem(IGuildComparer entry)
    {
        if (entry is not CGuild.Brief guild)
            return;
        GuildUtility.SetGuildLogo(ImageLogo, guild.Info.Sign);
        TextLevel.Content = $"{guild.Level}";
        TextCount.Content = $"{guild.Count}/{GuildUtility.GetRoleNumberLimitByType(guild.Level, GUILDROLETYPE.Member)}";
        TextPlayerName.Content = guild.Leader;
    }
}
