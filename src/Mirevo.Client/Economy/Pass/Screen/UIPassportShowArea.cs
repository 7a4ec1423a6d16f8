namespace Mirevo.Client.Economy;

/// <summary>One award of the pass in large, and below it the best ones to choose from.</summary>
public class UIPassportShowArea : UILink
{
    public GoodsShow Show;
    public Text TxtName, TxtLevel, DesText;

    /// <summary>Shows more of the award.</summary>
    public Node BtnWatch;

    /// <summary>Where the award is; things of the shop have no level.</summary>
    public Node Level;

    /// <summary>Contains the best awards.</summary>
    public Node Featured;

    readonly List<UIGoodsItem> _cells = [];

    /// <summary>What stands on the stage, which is emptied while it is hidden.</summary>
    GoodsData? _goods;

    /// <summary>Back to the best award.</summary>
    public static void ShowOther() => BattlePassportMgr.Instance.SelectAward(0, -1);

    /// <summary>Boards and chests have previews of their own; of small things there is only the description.</summary>
    public void OnClickWatch() => FunctionSkip.OnPassRewardClick(_goods, BtnWatch);

    protected override void HookEnable()
    {
        var pass = BattlePassportMgr.Instance;
        Follow(ShowChosen, pass.ClickLvAwardDlg, pass.DataChgDlg, pass.UnlockStateDlg);
    }

    protected override void HookDisable() => _goods = null;

    /// <summary>At first, the best award of all.</summary>
    void ShowChosen()
    {
        var pass = BattlePassportMgr.Instance;
        var best = pass.GetShowAwards();
        _cells.ShowFor(best, Featured, static cell => Find(cell.goodData!));
        var (lv, goods) = pass.GetSelectAward() is { } chosen
            ? (pass.CurSelectLv, chosen) : (best is [var first, ..] ? pass.FindAward(first.ID)?.Lv ?? 0 : 0, best.FirstOrDefault());
        Level.SetActive(lv > 0);
        TxtLevel.Content = Localization.GetText("BattlePassport_LV", lv);
        (TxtName.Content, DesText.Content) = (goods?.Name ?? "", goods?.Des ?? "");
        if (goods?.ID == _goods?.ID || goods == null)
            return;
        _goods = goods;
        TxtName.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        Show.Show(goods);
    }

    static void Find(GoodsData goods)
    {
        if (BattlePassportMgr.Instance.FindAward(goods.ID) is var (lv, idx))
            BattlePassportMgr.Instance.SelectAward(lv, idx);
    }
}
