namespace Mirevo.Client.Economy;

/// <summary>What the player can do for stars, and what the pass sells.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised when a task's progress has changed, and when its award was collected.</summary>
    public readonly Signal TaskProcessChgDlg = new(), TaskFinishDlg = new();

    /// <summary>Raised when something was bought.</summary>
    public readonly Signal NtfPassportShopDlg = new();

    /// <inheritdoc cref="PassTasks.Weeks"/>
    public uint CurSeasonAllWeek => _tasks.Weeks;

    /// <inheritdoc cref="PassTasks.LatestWeek"/>
    public uint LastOpenWeek => _tasks.LatestWeek;

    public BPTaskData? GetTaskData(uint taskId) => _tasks.Of(taskId);

    public IEnumerable<BPTaskData> GetDailyTaskData() => _tasks.Daily;

    /// <inheritdoc cref="PassTasks.OfWeek"/>
    public List<BPTaskData> GetWeekTaskListByWeek(uint week) => _tasks.OfWeek(week);

    public List<BPTaskData> GetCurSeasonTaskDatas() => _tasks.OfSeason;

    public bool CheckCanGotWeekTask() => _tasks.HasNewsOfWeek;

    public bool CheckCanGotSeasonTask() => _tasks.HasNewsOfSeason;

    /// <summary>Whether anything of the pass can be collected.</summary>
    public bool CheckBattlePassportRedPoint() => Period != 0 && (CheckCanGotAwards() || CheckCanGotWeekTask() || CheckCanGotSeasonTask());

    /// <inheritdoc cref="PassTasks.NoteSeen"/>
    public void HideNotChargeRedPoint(IEnumerable<BPTaskData> seen) => _tasks.NoteSeen(seen);

    /// <inheritdoc cref="PassTasks.Collect"/>
    public void ReqGetBPTaskAward(uint taskId) => _tasks.Collect(taskId);

    /// <inheritdoc cref="PassTasks.HasCardsFor"/>
    public bool CheckTakConsumesFull(uint taskId) => _tasks.HasCardsFor(taskId);

    public void OnReqUesTaskCardByTaskId(uint taskId) => _tasks.UseCards(taskId);

    /// <inheritdoc cref="PassShop.Offers"/>
    public IEnumerable<BPShopData> GetShopDatas() => _shop.Offers;

    public void ReqPasportShopExchange(BPShopData offer, uint count) => _shop.Buy(offer, count);
}
