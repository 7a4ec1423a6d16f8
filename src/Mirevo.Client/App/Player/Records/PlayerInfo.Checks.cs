using System.Globalization;

namespace Mirevo.Client.App;

/// <summary>Bans and waiting times.</summary>
public partial class PlayerInfo
{
    const int Minute = 60, Day = 86400;
    const string AddedKey = "LastAddParlo_";

    /// <summary>The player hasn't logged in for a long time, and hasn't been called back recently.</summary>
    public bool CheckRecallable
    {
        get
        {
            var (now, config) = (Util.GetSvrUtcTime(), CfgDataMgr.Instance.CommonCfgInfo);
            if (now - LastLoginTime < config?.RecallTime)
                return false;
            return TryGetStored("LastRecall_", "0", out var last) && (last == 0 || now - last >= (config?.RecallCooldownTime ?? 0));
        }
    }

    /// <summary>Enough time has passed since the last invitation on the messenger.</summary>
    public bool CheckParloCanAdd => TryGetStored(AddedKey, "0", out var until) && until < Util.GetSvrUtcTime();

    /// <summary>Asks the player to become a friend on the messenger, too.</summary>
    public void AddOnMessenger()
    {
        if (!CheckParloCanAdd)
        {
            UIPopupTips.ShowLocalized("Friend_AddedLately");
            return;
        }
        Prefs.SetText(AddedKey + UserId, $"{Util.GetSvrUtcTime() + GlobalConfig.Instance.AddParloInterval}");
        ShareMgr.Instance.AddGameFriendToParlo(channelId, UserName,
            Localization.GetText("Add_GameFriend_To_Parlo", SelfPlayerInfo.PlayerInfo.UserName));
    }

    /// <summary>Players of all platforms play together.</summary>
    public bool CanPlayInterflow(PLATFORMTYPE tp) => true;

    /// <summary>Remaining time of the first active ban of this kind, in its largest unit; null if there is none.</summary>
    public string? GetPunishmentTimeByType(PUNISHMENTTYPE type)
    {
        var now = Util.GetSvrUtcTime();
        return listPunishment.Find(ban => ban.ExecuteDeadline > now && ban.Types_.Contains(type)) is { } running
            ? Describe(running.ExecuteDeadline - now)
            : null;
    }

    static string Describe(long seconds) => seconds switch
    {
        > Day => seconds / Day + Localization.GetText("Common_Day"),
        > Minute => seconds / Minute + Localization.GetText("Common_Minute"),
        _ => seconds + Localization.GetText("Common_Second"),
    };

    bool TryGetStored(string key, string fallback, out long time) =>
        long.TryParse(Prefs.GetText(key + UserId, fallback), CultureInfo.InvariantCulture, out time);
}
