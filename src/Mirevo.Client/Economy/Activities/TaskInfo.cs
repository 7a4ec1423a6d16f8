namespace Mirevo.Client.Economy;

/// <summary>A task of an activity, and how far the player is.</summary>
/// <param name="row">Is copied, because rows of a table are shared.</param>
public class TaskInfo(ActivityData row)
{
    readonly Dictionary<string, string> _desDics = [];

    public ActivityData BaseData { get; } = row.Clone();

    /// <summary>The server hasn't opened it yet.</summary>
    public bool IsLock = true;

    /// <summary>Says when it can be done, if that is still to come.</summary>
    public string Opens { get; set; } = "";

    /// <summary>Asks for the award, with the numbers of group and task.</summary>
    public Action<uint, uint>? OnGetTaskAward;

    /// <summary>Leads to where the task can be done. Null if that is nowhere in particular.</summary>
    public Action? Go;

    public uint Id => BaseData.Id;

    public string Title => Localization.GetCfgText(BaseData.Title);

    /// <summary>What to do, in the current language.</summary>
    public string Des => Describe(Localization.GetText);

    /// <summary>The same for controls that turn Arabic letters themselves.</summary>
    public string ArabicDes => Describe(Localization.GetNoRTLText);

    /// <summary>Some pages show a picture in place of words.</summary>
    public string Icon => BaseData.Desc;

    public int TargetProg => BaseData.Cond?.Para.FirstOrDefault() ?? 0;

    /// <summary>Target and progress are shown in this unit.</summary>
    public int Unit => (int)Math.Clamp(BaseData.Unit, 1, int.MaxValue);

    /// <summary>At most the target.</summary>
    public int CurProg
    {
        get;
        set => (PreProg, field) = (field, Math.Min(value, TargetProg));
    }

    /// <summary>Before the last change.</summary>
    public int PreProg { get; set; }

    /// <summary>Goes on beyond the target.</summary>
    public int Accumulate { get; set; }

    /// <summary>The award was collected.</summary>
    public bool IsGot { get; set; }

    public bool IsFinish => CurProg >= TargetProg;

    public bool CanGot => IsFinish && !IsGot;

    public bool CanGoto => !IsGot;

    public bool CanShowProcess => TargetProg > 0;

    /// <summary>First what can be collected, last what was.</summary>
    public int SortVal => IsGot ? 3 : IsFinish ? 1 : 2;

    /// <summary>From 0 to 1.</summary>
    public float CurProgRatio => TargetProg <= 0 ? 1 : (float)CurProg / TargetProg;

    public string ProcessText => BaseData.Cond?.Type == CONDTYPE.PlayerCup
        ? $"({CupName(CurProg)}/{CupName(TargetProg)})"
        : $"({CurProg / Unit}/{TargetProg / Unit})";

    public void ReqGetTaskAward() => OnGetTaskAward?.Invoke(BaseData.GroupId, Id);

    /// <summary>Takes what the server knows of it.</summary>
    public void Take(CSDTActivityDetail detail)
    {
        IsLock = !detail.Unlock;
        Take(detail.Progress);
        IsGot = detail.GetAward;
    }

    public void Take(uint progress) => CurProg = Accumulate = (int)Math.Min(progress, int.MaxValue);

    static string CupName(int cup) =>
        CupDataMgr.Instance.GetCupDataByCupID((uint)cup) is { } row ? Localization.GetCfgText(row.Name) : $"{cup}";

    string Describe(Func<string, object?[], string> text)
    {
        var language = Localization.CurrentLanguage;
        if (!_desDics.TryGetValue(language, out var description))
            _desDics[language] = description = text(BaseData.Desc, Util.CondParamConvert(BaseData.Cond, BaseData.Unit));
        return description == "" ? BaseData.Desc : description;
    }
}
