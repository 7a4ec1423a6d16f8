namespace Mirevo.Client.Social;

/// <summary>A board: the first one with a figure, all others in a list, and the player's own place below it.</summary>
public abstract class RankBoard : UIAttach
{
    public ScrollViewFiller scrollViewFiller;

    /// <summary>Copied for each place.</summary>
    public RankRow UIItemClone;
    public RankRow OwnRow;
    public UIRankingFirstItem UIRankingFirstItem;
    public Node goNothing;
    public Text ScopeText;

    PVPMODE _curMode = PVPMODE.MirevoRank;
    ERankType _eRank;

    /// <summary>What the board ranks by in a mode.</summary>
    protected abstract RANKTYPE TypeOf(PVPMODE mode);

    /// <summary>Modes with a board of their own, if there are several.</summary>
    protected virtual PVPMODE[] ModeList => [];

    /// <summary>Names a mode.</summary>
    protected virtual string KeyOf(PVPMODE mode) => $"Mode_Type_{(int)mode}";

    public void OnClickSet() => UIRankChoosePanel.OpenUI(_curMode, _eRank, ModeList, KeyOf, OnRankChooseClick);

    /// <summary>Shows another mode, or compares with others.</summary>
    public void OnRankChooseClick(PVPMODE mode, ERankType scope)
    {
        (_curMode, _eRank) = (mode, scope);
        RankDataMgr.Instance.ReqGetRankData(TypeOf(mode), scope == ERankType.Loca ? RankDataMgr.OwnRegion : "");
        UpdateContent();
    }

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        UIItemClone.Node.SetActive(false);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        Follow(UpdateContent, RankDataMgr.Instance.RankDataUpdateDlg, PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg);
        OnRankChooseClick(_curMode, _eRank);
    }

    void UpdateContent()
    {
        var rows = RankDataMgr.Instance.GetDataByRankTypeByMode(_eRank, TypeOf(_curMode), _curMode, out var own, out var first);
        OwnRow.Node.SetActive(own.PlayerData != null);
        OwnRow.InitUI(own);
        goNothing.SetActive(rows.Count == 0);
        (scrollViewFiller.Template, scrollViewFiller.ItemsParams) = (UIItemClone.Node, rows);
        scrollViewFiller.RefreshItems();
        UIRankingFirstItem.InitUI(first, param);
        var scope = Localization.GetText(UIRankChoosePanel.KeyOf(_eRank));
        ScopeText.Content = ModeList.Length > 0 ? $"{Localization.GetText(KeyOf(_curMode))} · {scope}" : scope;
    }
}
