namespace Mirevo.Client.Economy;

/// <summary>What other features ask before they do something. An empty key shows nothing.</summary>
public partial class CPunishment
{
    /// <summary>Checks for a penalty of this kind, and shows a message if there is one.</summary>
    /// <param name="showTips">Key of a text with placeholders for the remaining time and the kind.</param>
    /// <param name="mode">Some modes are open to everybody.</param>
    public static bool IsPunishmentByTypeByMode(PUNISHMENTTYPE type, string showTips, PVPMODE mode) =>
        (type != PUNISHMENTTYPE.ForbidPlayGame || CanBeForbidden(mode)) && Check(type, showTips);

    /// <summary>The same for what belongs to no mode. In a room everybody may do everything.</summary>
    public static bool IsPunishmentByType(PUNISHMENTTYPE type, string showTips) => !HallCreateRoomState.IsInstanceActive && Check(type, showTips);

    /// <summary>Checks all members of the team for the current mode.</summary>
    /// <param name="showTipes">Key of a text with a placeholder for the remaining time.</param>
    public static bool IsPunishmentByMemberIds(string showTipes)
    {
        if (!CanBeForbidden(ModeMgr.Instance.CurrentMode) || TimeOfMember() is not { } time)
            return false;
        if (showTipes != "")
            UIPopupTips.Show(Localization.GetText(showTipes, time));
        return true;
    }

    /// <summary>Checks all members of the team.</summary>
    public static bool IsTeamPlayerPunishme(string showTips)
    {
        if (HallCreateRoomState.IsInstanceActive || TimeOfMember() == null)
            return false;
        if (showTips != "")
            UIPopupTips.ShowLocalized(showTips);
        return true;
    }

    static bool CanBeForbidden(PVPMODE mode) => CfgDataMgr.Instance.GetModeDataCfgInfo(mode) is { CanForbidden: true };

    static bool Check(PUNISHMENTTYPE type, string showTips)
    {
        if (ActivityManager.Instance.GetFromAT(ActivityType.Punishment) is not CPunishment { GetPunishments: var running })
            return false;
        var seconds = running.Where(each => each.Types_.Contains(type)).Select(Remaining).DefaultIfEmpty().Max();
        if (seconds < 1)
            return false;
        if (showTips != "")
            UIPopupTips.Show(Localization.GetText(showTips, Util.GetTimeRemain2(seconds), Localization.GetText($"PunishmentType_{(int)type}")));
        return true;
    }

    /// <summary>How long somebody in the team must not play; null if all may.</summary>
    static string? TimeOfMember() => TeamManager.Instance.MemberIds
        .Select(static id => PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.GetPunishmentTimeByType(PUNISHMENTTYPE.ForbidPlayGame))
        .FirstOrDefault(static time => !string.IsNullOrEmpty(time));
}
