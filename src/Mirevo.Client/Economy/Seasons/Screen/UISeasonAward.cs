namespace Mirevo.Client.Economy;

/// <summary>The award of the season, what it asks for, and the time that is left.</summary>
public class UISeasonAward : UILink
{
    /// <summary>Days before the end from which the time is counted down.</summary>
    const int LastDays = 6;

    public Text textTimeValue;

    /// <summary>Place of the award.</summary>
    public Node Goods;
    public UISeasonTaskItem UISeasonTaskItem;
    public Node Tasks;

    /// <summary>One of these. The first is grey once the award was collected.</summary>
    public GrayGraphics btnGetRewards;
    public Node btnShowRewards;

    /// <summary>What the first one says.</summary>
    public Node textAccept, textIsAccept;

    readonly List<UISeasonTaskItem> _tasks = [];
    UIGoodsItem? _goods;
    SeasonArchivesData? _season;
    ClockFace _clock;

    public override void Initialize() => UISeasonTaskItem.Node.SetActive(false);

    public void InitUI(SeasonArchivesData season)
    {
        DoInitIfDont();
        _season = season;
        var tasks = season.GetTasks();
        _tasks.ShowFor(tasks, UISeasonTaskItem, Tasks, static (row, task) => row.InitUI(task));
        UIGoodsItem.ShowAt(ref _goods, Goods, season.goodsData, _ => ShowRewards());
        var (isTaken, isDone) = (SelfPlayerInfo.PlayerInfo.season.SeasonAwarded, tasks.TrueForAll(static task => task.IsDone));
        btnGetRewards.Node.SetActive(isTaken || isDone);
        btnGetRewards.SetGray(isTaken);
        btnShowRewards.SetActive(!btnGetRewards.Node.ActiveSelf);
        textAccept.SetActive(!isTaken);
        textIsAccept.SetActive(isTaken);
        ShowTime();
    }

    public static void GetRewards()
    {
        if (SelfPlayerInfo.PlayerInfo.season.SeasonAwarded)
            UIPopupTips.ShowLocalized("SignIn_Tip_8");
        else
            SeasonMgr.Instance.OnReqRankSeasonAward();
    }

    public void ShowRewards() => FunctionSkip.OnSeasonRewardClick(_season?.goodsData, Goods);

    public void ShowTime()
    {
        if (_season is { } season)
            textTimeValue.Content = season.TimeLeft is { Days: <= LastDays } left
                ? Localization.GetText("MeleeMode_0", Util.GetTimeRemain2(left)) : season.timeValue;
    }

    protected override void HookEnable() => Repeat(Tick, 1, 1);

    void Tick()
    {
        if (_season is { } season && _clock.HasMoved((long)season.TimeLeft.TotalSeconds, hasSeconds: true))
            ShowTime();
    }
}
