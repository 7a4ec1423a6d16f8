/*
 * Works out which daily gifts a returned player may collect. InitConfig picks the group's gifts
 * from the table, and Take reads the login days, the collected days and the time of the return
 * from the server's data. StateOf combines these for the red point, the page and Collect. Gifts is
 * empty while the absence differs from the activity's RepeatType, which also keeps the red point
 * off.
 */
namespace Mirevo.Client.Economy;

/// <summary>Gifts for the first days after a long time away.</summary>
public class CReturn : PersonalActivity
{
    const int Minute = 60;

    readonly PbResListHolder<ActReturnRewardInfo, ActReturnRewardItem> _table = new("Config/resbin/returnRwdInfo.bin");
    readonly HashSet<uint> _collected = [];
    ActReturnRewardItem[] _gifts = [];
    long _returned;
    uint _absence, _loginDays;

    public enum GiftState { Ahead = 0, Waiting = 1, Collected = 2 }

    /// <summary>When the player last returned; 0 for never.</summary>
    public static long firstReturnTick =>
        (ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.Return) as CReturn)?._returned ?? 0;

    public override int ATType => ActivityType.Return;
    public override uint AttachType => AttachTab.UIHallReturn;

    /// <summary>In the order of their days. There are none for an absence of another length.</summary>
    public IReadOnlyList<ActReturnRewardItem> Gifts => Ref?.RepeatType == _absence ? _gifts : [];

    protected override IEnumerable<Award> Sources => Gifts.SelectMany(static gift => gift.Awards);

    public override bool InitConfig()
    {
        // Gifts without awards are left out, because UIReturnAwardItem reads the first award of
        // each without checking.
        _gifts = [.. _table.Datas.Where(gift => gift.GroupId == GroupId && gift.Awards.Count > 0).OrderBy(static gift => gift.Day)];
        return _gifts.Length > 0;
    }

    /// <summary>
    /// With a minute or less to go, a fixed text replaces the countdown.
    /// </summary>
    public override string GetCloseTimeCountdown() => !IsUnderWay
        ? Localization.GetText("HallReturnBtnCloseDes")
        : Localization.GetText("MeleeMode_0", UntilChange > Minute ? base.GetCloseTimeCountdown() : Localization.GetText("HallStore_29"));

    public override bool CheckRedPoint() => Gifts.Any(gift => StateOf(gift) == GiftState.Waiting);

    /// <summary>
    /// Counts on locally when a day passes; the next Take replaces it with the server's number.
    /// </summary>
    public override void OnPassDay(CSNtfPassDayBody ntf) => _loginDays++;

    /// <summary>
    /// Collected is tested first, since a collected day has also been reached. With three login
    /// days and day 1 collected, day 1 is Collected, 2 and 3 are Waiting and 4 is Ahead.
    /// </summary>
    public GiftState StateOf(ActReturnRewardItem gift) =>
        _collected.Contains(gift.Day) ? GiftState.Collected : gift.Day <= _loginDays ? GiftState.Waiting : GiftState.Ahead;

    /// <summary>
    /// The day is marked as collected only in the callback, so until that runs the gift still
    /// counts as Waiting.
    /// </summary>
    public void Collect(ActReturnRewardItem gift)
    {
        if (!IsShow)
            UIPopupTips.ShowLocalized("HallMall_13");
        else if (StateOf(gift) == GiftState.Waiting)
            Collect(gift.Day, () => _collected.Add(gift.Day));
    }

    /// <summary>The first day is a whole one, however late the player came.</summary>
    protected override void Take(CSDTActivityGroup own)
    {
        _loginDays = own.LoginDays;
        // Without a record only the login days change, and what was known of the collected days
        // and the return stays.
        if (own.Record is not { } record)
            return;
        _collected.Clear();
        _collected.UnionWith(record.Reward.Keys);
        if (record.Read() is not { } json)
            return;
        _absence = (uint)json.Number("rtninv");
        // Capped at the server's time, so that the return never lies in the future.
        _returned = Math.Min(json.Number("rtntick"), Util.GetSvrUtcTime());
        // A return at 21:40 begins at 00:00 of that day; without a return it is 0.
        BeginTime = _returned <= 0 ? 0 : Util.ToTimestamp(Util.GetSvrDateTime(_returned).Date);
    }
}
