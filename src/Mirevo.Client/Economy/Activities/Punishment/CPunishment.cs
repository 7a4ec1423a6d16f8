/*
 * Keeps the player's penalties and tells which of them run and which are still unseen. Login fills
 * two lists: the shared one in SelfPlayerInfo, and the unseen ones, filtered by marks in the
 * account's profile. Server messages then change the lists and raise PunishmentChangeDlg, so that
 * open views can refresh. Nothing is removed when its time runs out; the getters filter by the
 * server's clock at every call.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the player must not do for a while, and why.</summary>
public partial class CPunishment : CActivity
{
    const string Comma = "、";

    /// <summary>Those that the player hasn't been shown.</summary>
    readonly List<CSDTPunishment> _newBakePunishment = [];

    public override int ATType => ActivityType.Punishment;
    public override int Kind => ActivityKind.INVISiBLE;
    public override bool IsShow2 => GetNewPunishment.Count > 0;

    /// <summary>
    /// FindAll builds a new list at each call, so a caller can change the result without touching
    /// the stored penalties.
    /// </summary>
    public List<CSDTPunishment> GetPunishments => OfPlayer.FindAll(IsActive);

    public List<CSDTPunishment> GetNewPunishment => _newBakePunishment.FindAll(IsActive);

    static List<CSDTPunishment> OfPlayer => SelfPlayerInfo.PlayerInfo.listPunishment;

    /// <summary>The main screen asks this all the time.</summary>
    public override bool OpenUI() => OfPlayer.Exists(IsActive);

    public override void Login(CSRspLogin rsp)
    {
        // Both lists are emptied first, or a second login would add the same penalties again.
        _newBakePunishment.Clear();
        OfPlayer.Clear();
        OfPlayer.AddRange(rsp.Punishment);
        _newBakePunishment.AddRange(GetPunishments.Where(static each => AccountProfile.GetProfileInt(SeenMark(each), 0) < 1));
    }

    /// <summary>Everything was shown.</summary>
    public void Clear() => _newBakePunishment.Clear();

    /// <summary>Why, what and how long. The player has seen it then.</summary>
    /// <returns>Empty if it is over.</returns>
    public string GetPunishmentComment(CSDTPunishment? punishment)
    {
        if (punishment == null)
            return "";
        // The mark is set before the time is checked, so a penalty that has just ended counts as
        // seen, too.
        AccountProfile.SetProfileInt(SeenMark(punishment), 1);
        return Remaining(punishment) is > 0 and var seconds
            ? Localization.GetText("Punishment_15", List("PunishmentInfo_", punishment.Triggers.Select(static each => (int)each)),
                Util.GetTimeRemain2(seconds), List("PunishmentType_", punishment.Types_.Select(static each => (int)each)))
            : "";
    }

    /// <summary>
    /// Kind 0 is left out and a repeated kind is named once: 2, 0, 2, 3 gives the texts for 2 and
    /// 3, joined by the comma.
    /// </summary>
    static string List(string key, IEnumerable<int> kinds) =>
        string.Join(Comma, kinds.Where(static kind => kind != 0).Distinct().Select(kind => Localization.GetText($"{key}{kind}")));

    /// <summary>
    /// The deadline is part of the mark, so a penalty that is extended under the same id counts as
    /// unseen at the next login.
    /// </summary>
    static string SeenMark(CSDTPunishment punishment) => $"{punishment.Id}{punishment.ExecuteDeadline}";

    /// <summary>
    /// A penalty needs a reason, at least one real type and time left; without any of these it is
    /// treated as if it weren't there.
    /// </summary>
    static bool IsActive(CSDTPunishment punishment) =>
        punishment.Triggers.Count > 0 && punishment.Types_.Any(static type => type != PUNISHMENTTYPE.PunishmentNull)
        && Remaining(punishment) > 0;

    static long Remaining(CSDTPunishment punishment) => punishment.ExecuteDeadline - Util.GetSvrUtcTime();

    [CsTcpMsgCallback(CSMsgID.NtfNewPunishment)]
    void NtfNewPunishment(CSNtfNewPunishment news)
    {
        foreach (var punishment in news.Punishment)
        {
            foreach (var list in (List<CSDTPunishment>[])[OfPlayer, _newBakePunishment])
            {
                // The old entry with this id goes first, so an update replaces it. It also lands
                // among the unseen ones, even if the player has seen the earlier version.
                list.RemoveAll(old => old.Id == punishment.Id);
                list.Add(punishment);
            }
        }
        ActivityManager.Instance.PunishmentChangeDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemovePunishment)]
    void NtfRemovePunishment(CSTcpMsg msg)
    {
        if (msg.Ntf?.RemovePunishment is { } ended)
            OfPlayer.RemoveAll(old => old.Id == ended.PunishmentId);
        ActivityManager.Instance.PunishmentChangeDlg.Invoke();
    }

    /// <summary>Tells who of the team must not play now.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfPunishmentInfo)]
    void NtfPunishment(CSNtfPunishmentInfo notice)
    {
        // With a deadline of 1000 and a clock at 1000 nothing remains, so no message appears; at
        // 999 one second is left and it does.
        if (notice.Punishment is not { } news
            || news.PunishmentDeadline - Util.GetSvrUtcTime() is not (> 0 and var seconds))
            return;
        var time = Util.GetTimeRemain2(seconds);
        UIPopupTips.Show(news.UserName.Any(static player => SelfPlayerInfo.IsSelf(player.PlayerId))
            ? Localization.GetText("Punishment_11", time)
            : Localization.GetText("Punishment_12", string.Join(Comma, news.UserName.Select(static player => player.UserName)), time));
    }
}
