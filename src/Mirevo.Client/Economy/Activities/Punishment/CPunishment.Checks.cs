namespace Mirevo.Client.Economy;

/// <summary>What other features ask before they do something. An empty key shows nothing.</summary>
public partial class CPunishment
{
    /// <summary>Checks for a penalty of this kind, and shows a message if there is one.</summary>
    /// <param name="showTips">Key of a text with placeholders for the remaining time and the kind.</param>
    /// <param name="mode">Some modes are open to everybody.</param>
    public static bool IsPunishmentByTypeByMode(PUNISHMENTTYPE type, string showTips, PVPMODE mode) =>
        (type != PUNISHMENTTYPE.ForbidPlayGame || CanBeForbidden(mode)) && IsBanned(type, showTips);

    /// <summary>Whether the account or the device must not be used at all.</summary>
    public static bool IsLockedOut => IsBanned(PUNISHMENTTYPE.FrozenDevice, "") || IsBanned(PUNISHMENTTYPE.FrozenAccount, "");

    public static bool CanBeForbidden(PVPMODE mode) => CfgDataMgr.Instance.GetModeDataCfgInfo(mode) is { CanForbidden: true };

    /// <summary>The same, whatever is played.</summary>
    public static bool IsBanned(PUNISHMENTTYPE type, string showTips)
    {
        if (ActivityManager.Instance.GetFromAT(ActivityType.Punishment) is not CPunishment { GetPunishments: var running })
            return false;
        var seconds = running.Where(each => each.Types_.Contains(type)).Select(Remaining).DefaultIfEmpty().Max();
        if (seconds < 1)
            return false;
        if (showTips != "")
            UIPopupTips.Show(Localization.GetText(showTips, Util.GetTimeRemain2(seconds),
                Localization.GetText($"PunishmentType_{(int)type}")));
        return true;
    }
}
