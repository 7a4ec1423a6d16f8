namespace Mirevo.Client.Economy;

/// <summary>A task of the pass, and how far the player is with it.</summary>
public class BPTaskData(PassportTaskData data, BPTaskSeriesData? series = null)
{
    enum Rank { Claimable, Open, Done }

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
    public string ProcessText => $"{Math.Min(CurProg, TargetProg) / Unit}/{TargetProg / Unit}";

    public float CurProgRatio => TargetProg / Unit is > 0 and var target ? Math.Clamp((float)(CurProg / Unit) / target, 0, 1) : 1;

    public string Title => Localization.GetCfgText(data.Title) is var title && series != null
        ? Localization.GetText("BattlePassport_36", $"{Stage}/{series.AllStage}", title) : title;

    public string Des => Localization.GetText(data.Desc, Util.CondParamConvert(data.Cond, data.Unit));

    /// <summary>First what can be collected, then what can be done. Free tasks come before paid ones.</summary>
    public IComparable SortVal => (IsGot ? Rank.Done : IsFinish ? Rank.Claimable : Rank.Open, data.IsCharge, data.Id);

    /// <summary>Also for a finished task that the player could have with a paid pass, until he has looked at it.</summary>
    public bool IsShowRedPoint =>
        CanGot || IsFinish && !IsGot && BattlePassportMgr.Instance.IsValid && AccountProfile.GetProfileInt(RedPointKey, 0) == 1;

    int Unit => (int)Math.Max(1, data.Unit);

    string RedPointKey => $"{data.Season}_{data.Id}";

    public void SetTaskRedPoint(bool isShow) => AccountProfile.SetProfileInt(RedPointKey, isShow ? 1 : 0);
}
