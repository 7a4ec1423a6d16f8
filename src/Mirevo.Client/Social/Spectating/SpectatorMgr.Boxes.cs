namespace Mirevo.Client.Social;

/// <summary>Boxes that open when the player has watched long enough today.</summary>
public partial class SpectatorMgr
{
    public readonly Signal On_OBSERVE_TASK_AWARD_Change = new();

    /// <summary>By id, in the order of the table.</summary>
    public readonly Dictionary<uint, BoxData> boxInfo = [];

    readonly PbResListHolder<ObserveTaskInfo, ObserveTaskData> _boxBin = new("Config/resbin/observetask.bin");

    /// <summary>In Unix seconds; null while the player watches nothing.</summary>
    long? _watchingSince;

    /// <summary>Starts or stops counting the time spent watching.</summary>
    public void AllBoxRecordTimer(bool isEnd)
    {
        if (_watchingSince is { } start && (isEnd || OnlineState.InMatch)) // else the server went away with the match before
            foreach (var box in boxInfo.Values)
                box.progress += (int)(Util.GetSvrUtcTime() - start);
        _watchingSince = isEnd ? null : Util.GetSvrUtcTime();
        if (isEnd)
            On_OBSERVE_TASK_AWARD_Change.Invoke();
    }

    /// <summary>The next box to watch for.</summary>
    public BoxData? GetNextNormalBoxInfo() => NearestOf(BoxData.BoxState.NORMAL);

    /// <summary>The next box to open.</summary>
    public BoxData? GetNextActiveBoxInfo() => NearestOf(BoxData.BoxState.ACTIVE);

    public void Req_GET_OBSERVE_TASK_AWARD(uint boxId) => Hall.Ask(new CSReqGetObserveAward { Id = boxId }, (CSRspGetObserveAward answer) =>
    {
        Award[] awards = [.. answer.Awards, .. answer.BoxAwards];
        if (awards.Length > 0)
            AwardConsumeHandler.Give(awards);
        if (boxInfo.TryGetValue(boxId, out var box))
            (box.isGot, box.Awards) = (true, awards);
        On_OBSERVE_TASK_AWARD_Change.Invoke();
    });

    /// <summary>The server has counted until now.</summary>
    internal void OnBoxStateInit(IEnumerable<CSDTTaskItem> tasks)
    {
        boxInfo.Clear();
        var states = tasks.DistinctBy(task => task.Id).ToDictionary(task => task.Id);
        foreach (var row in _boxBin.Datas)
            if (states.TryGetValue(row.Id, out var state) && row.Cond is { Para: [var seconds, ..] })
                boxInfo[row.Id] = new BoxData
                {
                    index = boxInfo.Count, boxId = row.Id, isGot = state.GetAward, Awards = [.. row.Awards], needWatchTime = seconds,
                    progress = (int)state.Progress,
                };
        if (_watchingSince != null)
            _watchingSince = Util.GetSvrUtcTime();
        On_OBSERVE_TASK_AWARD_Change.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassDay)]
    void NtfSharePassDay(CSNtfPassDayBody day) => OnBoxStateInit(day.ObserveTasks);

    BoxData? NearestOf(BoxData.BoxState state) =>
        boxInfo.Values.Where(box => box.state == state).MinBy(box => box.needWatchTime - box.progress);

    public class BoxData
    {
        public enum BoxState { NORMAL, ACTIVE, GOT }

        /// <summary>Its place among the boxes.</summary>
        public int index;
        public uint boxId;
        public bool isGot;

        /// <summary>Seconds of today.</summary>
        public int progress, needWatchTime;

        public Award[] Awards = [];

        public BoxState state => isGot ? BoxState.GOT : progress >= needWatchTime ? BoxState.ACTIVE : BoxState.NORMAL;
    }
}
