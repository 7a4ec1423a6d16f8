namespace Mirevo.Client.Social;

/// <summary>The card of a guild.</summary>
public class UIGuildInfoView : UILink
{
    public Text TextName, TextLevel, TextNotice, TextNumber, TextLeader, TextAuthority, TextGUID, TextLanguage, TextCountry;
    public Image ImageLogo, ImageCountry, ImageRankIcon, ImageRankLevel;
    public UIGuildTagItems Tags;

    /// <summary>Guilds in lists don't show how far they are.</summary>
    [Optional] public Text? TextExpValue;
    [Optional] public Image? ExpFill;

    public void SetBaseInfo(CGuild.Brief guild)
    {
        var info = guild.Info;
        TextName.Content = info.Name;
        TextLevel.Content = Localization.GetText("Guild_Level", info.Level);
        TextNotice.Content = info.Notice;
        TextLeader.Content = Localization.GetFact("Guild_Join_UITitle_03", info.OwnerName);
        TextNumber.Content = Localization.GetFact("Guild_MainPage_UIContent_01",
            $"{info.MemberCount}/{GuildUtility.GetRoleNumberLimitByType(info.Level, GUILDROLETYPE.Member)}");
        TextAuthority.Content = guild.LimitTips;
        var rank = GuildUtility.GetRank(info.RequireCup);
        ImageRankIcon.SetSpriteDynamic(rank?.Icon2);
        ImageRankLevel.SetSpriteDynamic(rank?.Icon3);
        TextLanguage.Content = Localization.GetFact("Set_Language", Localization.GetLanguageBySimple(info.Language));
        TextGUID.Content = Localization.GetText("MainPlayer_24", info.ID);
        GuildUtility.SetGuildLogo(ImageLogo, info.Sign);
        var showsCountry = Util.SetAreaIdentifySprite(ImageCountry, info.Country, info.Province);
        TextCountry.Node.SetActive(showsCountry);
        TextLanguage.Node.SetActive(showsCountry);
        TextCountry.Content = Localization.GetText(CfgDataMgr.Instance.GetCountryDataByCountry(info.Country)?.Country);
        Tags.Set(info.Tags);
        var filled = GuildUtility.CalcGuildExpSlider(info.Level, info.Exp, out var text);
        TextExpValue?.Content = text;
        ExpFill?.FillAmount = filled;
    }
}
