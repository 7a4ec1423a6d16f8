namespace Mirevo.Client.Economy;

/// <summary>A task of the pass, and how far the player is with it.</summary>
public class BPTaskData(PassportTaskData data, BPTaskSeriesData? series = null)
{
    /// <summary>First what can be collected, then what can be done. Larger than any number of a task.</summary>
    const uint Claimable = 100_000_000, Open = 200_000_000, Done = 300_000_000;

    /// <summary>A paid task stands behind free ones, as if its number were this much higher.</summary>
    const uint PaidDistance = 151;

    public PassportTaskData BaseData => data;

    /// <summary>The tasks that follow each other with it.</summary>
    public BPTaskSeriesData? SeriesData => series;

    /// <summary>Its place among them, from 1.</summary>
    public int Stage { get; set; }

    public int CurProg { get; set; }

    /// <summary>The award was collected.</summary>
    public bool IsGot { get; set; }

    public uint Id => data.Id;

    public int TargetProg => data.Cond?.Para.FirstOrDefault() ?? 0;

    public bool IsFinish => CurProg >= TargetProg;

    /// <summary>Some tasks come with a paid pass.</summary>
    public bool IsUnlock => !data.IsCharge || BattlePassportMgr.Instance.IsBoughtHighPassport;

    public bool CanGot => IsFinish && !IsGot && IsUnlock;

    public bool IsWeekChallenge => data.Type == PASSPORTTASKTYPE.WeeklyRefresh || data.Cond?.Type == CONDTYPE.CompleteSeasonChallenge;

    /// <summary>Large numbers are shown in units.</summary>
    public string ProcessText => $"({CurProg / Unit:N0}/{TargetProg / Unit:N0})";

    public float CurProgRatio => TargetProg / Unit is > 0 and var target ? Math.Clamp((float)(CurProg / Unit) / target, 0, 1) : 1;

    public string Name =>
        Localization.GetCfgText(data.Title) is var name && series != null ? Localization.GetText("BattlePassport_36", Stage, name) : name;

    /// <summary>A challenge says here how far it is.</summary>
    public string Title => series == null && IsWeekChallenge ? $"{Name} {ProcessText}" : Name;

    /// <summary>Such as "2/3"; empty for a task on its own.</summary>
    public string CurStageStr => series == null ? "" : $"{Stage}/{series.AllStage}";

    public string Des => Localization.GetText(data.Desc, Util.CondParamConvert(data.Cond, data.Unit));

    /// <summary>Lists are sorted by it.</summary>
    public uint SortVal => (IsGot ? Done : IsFinish ? Claimable : Open) + (data.IsCharge ? PaidDistance : 0) + data.Id;

    /// <summary>
    /// Also for a finished task that the player could have with a paid pass, until he has looked at it. Later stages wait for the first.
    /// </summary>
    public bool IsShowRedPoint => CanGot || IsFinish && !IsUnlock && Stage <= 1 && BattlePassportMgr.Instance.IsValid
        && AccountProfile.GetProfileInt(RedPointKey, 0) == 1;

    int Unit => (int)Math.Max(1, data.Unit);

    string RedPointKey => $"{data.Season}_{data.Id}";

    public void SetTaskRedPoint(bool isShow) => AccountProfile.SetProfileInt(RedPointKey, isShow ? 1 : 0);
}
