using System.Buffers.Text;
using System.Text;

namespace Mirevo.Client.App;

/// <summary>Pages of the publishing platform. Their sites are settings of the host; a page without a site is an empty address.</summary>
[AutoCreateSingleton]
public class OrskUrl : Singleton<OrskUrl>
{
    /// <summary>Empty parameters that the platform fills in when it opens the page.</summary>
    public readonly string LoginStat = "&algorithm=&version=&timestamp=&openid=&sig=&encode=&orskEncodeParam=";

    /// <summary>Explains the player's credit score.</summary>
    public readonly string Credit = Page("creditSite",
        $"/static/games/index.htm?rolename={PlatformBridge.UrlEncode(SelfPlayerInfo.PlayerInfo.UserName)}&algorithm=&version=&timestamp=&appid=&openid=&sig=&orskEncodeParam=");

    /// <summary>The game's page in the second messenger's game centre.</summary>
    public readonly string CrExclusive = Setting("chirraGamePage");

    /// <summary>The membership club.</summary>
    public string Nerrel => Page("clubSite", $"/builtin/dispatch?code={ClubCode()}&gid={OrskParam.Gid}&pid={OrskParam.Pid}");

    /// <summary>Gifts of the first messenger.</summary>
    public string ParloPackage =>
        Page("giftSite", $"/gc/gamecenterV2/dist/index/gift/search_gift.html?ADTAG=youxineizhi&appid={Setting("parloAppId")}&apptype=1");

    /// <summary>The second messenger's player community. The page needs the tokens of the login.</summary>
    public string CrGame => Page("circleSite", $"/cgi-bin/h5/static/circle/index.html?auth_type=2&ssid=12&appid={Setting("chirraAppId")}"
        + $"&acctype={AccountType}&pay_token={OrskParam.PayToken}&access_token={OrskParam.AccessToken}&platid=1{LoginStat}");

    /// <summary>The forum of the first messenger.</summary>
    public string ParloTribe =>
        Page("forumSite",
            $"/cgi-bin/bar/parlogame/handle_ticket?redirect_url={Uri.EscapeDataString(Setting("forumBoard"))}&sourcetype=1{LoginStat}");

    public string ParloVip => Page("vipSite", $"/m/game/vipembed?sRoleId={SelfPlayerInfo.UserId}&sPartition=1&sPfkey={OrskParam.PfKey}");

    /// <summary>The player's payment history.</summary>
    public string PayLog =>
        Page("paymentSite",
            $"/h5/trade-record/trade-record.php?appid={Setting("paymentAppId")}&pf={Setting("paymentTag")}&openid={OrskParam.OpenId}");

    /// <summary>
    /// Offers data traffic that costs nothing. The first messenger's page needs the token of the login, so it must be a safe one.
    /// </summary>
    public string FreeFlow
    {
        get
        {
            var isParlo = OrskParam.Ch == "1";
            var page =
                Page("freeFlowSite", $"?OutUid={OrskParam.OpenId}&OutUidType={(isParlo ? 2 : 1)}&Channel={Setting("freeFlowPartner")}");
            if (!isParlo)
                return page;
            return page.StartsWith("https://", StringComparison.Ordinal) ? $"{page}&AccessToken={OrskParam.AccessToken}" : "";
        }
    }

    static string AccountType => (CHANELTYPE)OrskParam.CurrentType switch { CHANELTYPE.Cr => "cr", CHANELTYPE.Parlo => "parlo", _ => "" };

    /// <summary>The game's own site.</summary>
    public string Website(string tab, string adtag) =>
        Page("gameSite", $"/tobna/ingame/?router={Uri.EscapeDataString(tab)}{(adtag == "" ? "" : "&" + adtag)}");

    /// <summary>Remembers that the player has opened the site today.</summary>
    public void WebsiteRedPoint()
    {
        var today = Util.GetSvrDateTime();
        var key = $"{today.Year}{today.Month}{today.Day}{Localization.GetText("Game_Circle_Website")}";
        AccountProfile.SetProfileInt(key, 1);
    }

    /// <summary>Adds the player's id to an address.</summary>
    public string RoleInfoAddOrsk(string str) =>
        $"{str}{(str.Contains('?') ? '&' : '?')}areaId={OrskParam.Area}&partition=&plat=1&roleid={SelfPlayerInfo.UserId}";

    /// <summary>Replaces what can't be written in UTF-8.</summary>
    public string UTF8String(string input) => Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(input));

    /// <summary>Identifies the player to the club, with a checksum made from the club's salt.</summary>
    static string ClubCode()
    {
        var who = PlatformBridge.Texts(
            ("pid", OrskParam.Pid), ("gid", OrskParam.Gid), ("reg", "1"), ("plat", "1"), ("ch", OrskParam.Ch),
            ("area", $"{OrskParam.Area}"), ("part", ""), ("openid", OrskParam.OpenId), ("appid", OrskParam.AppId),
            ("role", SelfPlayerInfo.UserId), ("orskt", OrskParam.AccessToken), ("t", $"{Util.GetSvrUtcTime()}"),
            ("r", $"{Random.Shared.Next(10_000)}"), ("ava", SelfPlayerInfo.OwnParloOrCRInfo.headIconUrlLarge),
            ("nick", SelfPlayerInfo.PlayerInfo.UserName), ("channelid", PlatformBridge.GetDownloadChannelId()), ("vt", "0"));
        var code = Base64Url.EncodeToString(Encoding.UTF8.GetBytes(who));
        return code + Utility.GetMd5(code + OrskParam.ClubSalt).ToLowerInvariant()[8..24];
    }

    static string Page(string site, string path) => Setting(site) is { Length: > 0 } address ? address + path : "";

    static string Setting(string key) => AppUtil.GetBaseConfigValueByKey(key) ?? "";
}
