namespace Mirevo.Client.Social;

/// <summary>A page of matches in rows of cards, with the box for those who watch.</summary>
public abstract class SpectatorPage : UIAttach
{
    /// <summary>How far the list is pulled beyond its end to load more.</summary>
    const float MoveIntensity = 50;

    public ScrollViewFiller svfGoods;
    public UISpectatorRowItem rowItem;
    public Node goEmpty, BoxReady;
    [Optional] public Node? goTxtRefresh, goRefTime;
    [Optional] public Text? txtRefTime;

    /// <summary>Whole seconds; −1 when the list can be refreshed.</summary>
    int? _shownRemain;

    protected static SpectatorMgr Spectators => SpectatorMgr.Instance;

    protected abstract int OneRowCnt { get; }

    /// <summary>Seconds until the list can be refreshed.</summary>
    protected virtual float RemainTime => 0;

    public override void OnTemplateWake()
    {
        rowItem.Node.SetActive(false);
        if (svfGoods.ScrollView is ScrollViewOnDragFiller list)
            list.DragEndVector = OnEndDrag;
    }

    public override void InitUI(object? arg = null) => RefreshContent();

    public abstract void RefreshContent();

    public void OnClickRefresh()
    {
        if (RemainTime > 0)
            UIPopupTips.ShowLocalized("Spectator_12");
        else
            Load(isNew: true);
    }

    public static void ShowRules() => UIPopupRules.Show(Localization.GetText("Spectator_13"), tips: [Localization.GetText("Spectator_14")]);

    public static void ShowBoxes() => UIPopupSpectatorReward.OpenUI();

    /// <param name="isNew">From the top; otherwise the next page.</param>
    protected abstract void Load(bool isNew);

    protected void DoRefreshContent(IEnumerable<SpectatorData> datas)
    {
        var rows = datas.Chunk(OneRowCnt).ToList();
        (svfGoods.Template, svfGoods.ItemsParams) = (rowItem.Node, rows);
        svfGoods.RefreshItems();
        goEmpty.SetActive(rows.Count == 0);
    }

    protected override void HookEnable() => Follow(Spectators.On_OBSERVE_TASK_AWARD_Change, RefreshBox);

    protected override void HookUpdate() => RefreshButton();

    void OnEndDrag(Vector3 way, Vector3 end)
    {
        if (way.Y is <= 0 or >= MoveIntensity && svfGoods.IsMoveToEnd(MoveIntensity))
            Load(isNew: false);
    }

    void RefreshBox() => BoxReady.SetActive(Spectators.GetNextActiveBoxInfo() != null);

    void RefreshButton()
    {
        var remain = RemainTime > 0 ? (int)RemainTime : -1;
        if (remain == _shownRemain || txtRefTime == null)
            return;
        _shownRemain = remain;
        goTxtRefresh?.SetActive(remain < 0);
        goRefTime?.SetActive(remain >= 0);
        txtRefTime.Content = Localization.GetText("Common_EXSecond", Math.Max(0, remain));
    }
}
