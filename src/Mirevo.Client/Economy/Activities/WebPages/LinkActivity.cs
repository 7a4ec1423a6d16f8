using System.Security.Cryptography;
using System.Text;

namespace Mirevo.Client.Economy;

/// <summary>Leads to a page of the web, which its row names.</summary>
public abstract class LinkActivity : CActivity
{
    protected override Reminder Reminds => Reminder.Once;

    protected string Page => Ref?.ShowParam ?? "";

    /// <summary>Empty if there is none for this player.</summary>
    public virtual string Address => Page;

    /// <summary>Only safe pages are opened, since some of them get to know who the player is.</summary>
    public void Open()
    {
        if (Address.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            AppUtil.OpenUrl(Address, 0);
        else if (Address == "")
            UIPopupTips.ShowLocalized("Common_FuncLimit");
        else
            Log.Error($"The page of the event {GroupId} isn't opened: its address must begin with https.");
    }

    protected static string With(string page, string query) => page == "" ? "" : $"{page}{(page.Contains('?') ? '&' : '?')}{query}";
}

public class CH5Links : LinkActivity
{
    public override int ATType => ActivityType.H5Links;
    public override uint AttachType => AttachTab.UIHallActivityH5;
    public override string Address => Page == "" ? "" : OrskUrl.Instance.RoleInfoAddOrsk(Page);

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_SkipH5);
}

/// <summary>Players of the first messenger have another page than all others.</summary>
public class CTrafficSteering : LinkActivity
{
    public override int ATType => ActivityType.TrafficSteering;
    public override uint AttachType => AttachTab.UIHallTrafficSteering;
    public override string Address =>
        Page.Split(',').ElementAtOrDefault((CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo ? 0 : 1) ?? "";

    protected override Reminder Reminds => Reminder.Never;

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_FreeFlow_H5);
}

/// <summary>Tells the page who the player is.</summary>
public class CH5LinksOverseas : LinkActivity
{
    public override int ATType => ActivityType.H5LinksOverseas;
    public override uint AttachType => AttachTab.UIHallActivityH5LinksOverseas;
    public override string Address => PelnoH5Url(Page);

    /// <summary>The checksum is that of the values themselves, not of how they are written in the address.</summary>
    internal static string PelnoH5Url(string page)
    {
        var (id, name, time) = (SelfPlayerInfo.UserId, SelfPlayerInfo.PlayerInfo.UserName, OrskParam.GetTimeStamp(true));
        return With(page, Query(Uri.EscapeDataString(name)) + "&sig=" + Utility.GetMd5(Utility.GetMd5(Query(name))));

        string Query(string written) => $"&roleID={id}&roleName={written}&userID={id}&serverID=&timesStamp={time}";
    }
}

/// <summary>A partner has gifts for the player on a page of its own.</summary>
public class CTwitchPrime : LinkActivity
{
    const int NonceLength = 11;
    const string Letters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    public override int ATType => ActivityType.TwitchPrime;
    public override uint AttachType => AttachTab.UIHallActivityTP;

    /// <summary>There is none without the key that the partner knows. Each one is good for a single visit.</summary>
    public override string Address
    {
        get
        {
            if (OrskParam.PartnerSalt is not { Length: > 0 } salt)
                return "";
            var query =
                $"game_id={SelfPlayerInfo.UserId}&nonce={RandomNumberGenerator.GetString(Letters, NonceLength)}&timestamp={OrskParam.GetTimeStamp(true)}";
            var signed = Convert.ToBase64String(Encoding.UTF8.GetBytes(salt + query + salt));
            return With(Page, $"{query}&sgin={Utility.GetMd5(signed)}"); // the partner spells it so
        }
    }
}
