using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Reports the new player's progress to the server. What it hasn't confirmed is sent again, also after a restart.</summary>
public class GuideMgr : Singleton<GuideMgr>, IPlayerData
{
    const float Pause = .5f;

    Dictionary<string, uint> _recordCacheDict = [];
    Routine? _updateRoutine;
    bool _isSendMsg, _isAutoDes;

    /// <summary>How far a step has come.</summary>
    public enum GuideState { None, Run, Over }

    /// <summary>Steps haven't been reported yet.</summary>
    public static bool IsExitGuideCache => Instance._recordCacheDict.Count > 0;

    /// <summary>What the server remembers.</summary>
    public GuideManager.GuideComplete NewPlayerGuideFlag { get; set; }

    /// <summary>The player knows the lobby, too.</summary>
    public bool IsHallComplete => NewPlayerGuideFlag >= GuideManager.GuideComplete.HallComplete;

    /// <summary>When the flag was set, in server time (seconds).</summary>
    public long NewPlayerGuideTime { get; set; }

    /// <summary>Number of the latest record: each one names the one before.</summary>
    public uint LastGuideSequeuence { get; set; }

    static string RecordKey => GuideManager.GetGuideKey("guideRecoredDict");

    void IPlayerData.Login(CSRspLogin reply)
    {
        Mark(reply.Extra.NewPlayerGuideFlag, reply.Extra.NewPlayerGuideTime);
        _recordCacheDict = RecordJson.Read(Prefs.GetText(RecordKey), typeof(Dictionary<string, uint>)) as Dictionary<string, uint> ?? [];
    }

    void IPlayerData.Logout()
    {
        Mark(0, 0);
        LastGuideSequeuence = 0;
        _recordCacheDict = [];
    }

    public override void Uninitialize() => Scheduler.Instance.StopRoutine(ref _updateRoutine);

    /// <summary>Tells the server how far the new player has come.</summary>
    public void ReqMarkPlayerGuide(GuideManager.GuideComplete guideState) =>
        Hall.Ask(new CSReqMarkPlayerGuide { NewPlayerGuideFlag = (uint)guideState },
            (CSRspMarkPlayerGuide marked) => Mark(marked.NewPlayerGuideFlag, marked.NewPlayerGuideTime), quiet: true);

    /// <summary>Reports a step, as often as necessary.</summary>
    public void SendGuideRecord(string guideName, GuideState state)
    {
        if (_recordCacheDict.GetValueOrDefault(guideName) != (uint)state)
        {
            _recordCacheDict[guideName] = (uint)state;
            Store();
        }
        StartUpdateRoutine(isAutoDes: false);
    }

    /// <summary>Reports a step once, with a fixed number.</summary>
    public void SendGuideRecord(string guideName, uint id, GuideState state) =>
        Hall.Ask(new CSReqGuidReport { Guides = { Number(new CSDTGuide { GuideName = guideName, Status = (uint)state, GuideID = id }) } },
            quiet: true);

    /// <param name="isAutoDes">Stops when everything is reported.</param>
    public void StartUpdateRoutine(bool isAutoDes)
    {
        if (_updateRoutine is { IsOver: false } || !ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Mode))
            return;
        _isAutoDes = isAutoDes;
        _updateRoutine = Scheduler.Instance.StartRoutine(Report());
    }

    IEnumerator Report()
    {
        while (!_isAutoDes || _recordCacheDict.Count > 0)
        {
            if (_recordCacheDict.Count > 0 && !_isSendMsg)
            {
                ReqGuideRecord();
                yield return Wait.RealSeconds(Pause);
            }
            yield return null;
        }
    }

    void ReqGuideRecord()
    {
        var sent = _recordCacheDict.ToArray();
        var report = new CSReqGuidReport();
        foreach (var (name, state) in sent)
        {
            var record = new CSDTGuide { GuideName = name, Status = state };
            report.Guides.Add(record);
            if (!GuideManager.HasInstance)
                continue;
            record.GuideID = GuideManager.Instance.GetGuideIndex(name);
            Number(record);
        }
        _isSendMsg = true;
        Hall.Ask(report, quiet: true, ended: answer =>
        {
            _isSendMsg = false;
            if (answer != null)
                Forget(sent);
        });
    }

    /// <summary>A step that has come further meanwhile is reported again.</summary>
    void Forget(KeyValuePair<string, uint>[] confirmed)
    {
        foreach (var (name, state) in confirmed)
            if (_recordCacheDict.GetValueOrDefault(name) == state)
                _recordCacheDict.Remove(name);
        Store();
    }

    void Mark(uint flag, long time) => (NewPlayerGuideFlag, NewPlayerGuideTime) = ((GuideManager.GuideComplete)flag, time);

    void Store() => Prefs.SetText(RecordKey, RecordJson.Write(_recordCacheDict));

    CSDTGuide Number(CSDTGuide record)
    {
        (record.LastSeq, record.Sequence) = (LastGuideSequeuence, CfgDataMgr.Instance.GetGuideSequenceId(record.GuideName));
        LastGuideSequeuence = record.Sequence;
        DebugLogger.LogStep($"{record.GuideName} Sequence {record.Sequence} LastSeq:{record.LastSeq}");
        return record;
    }
}
