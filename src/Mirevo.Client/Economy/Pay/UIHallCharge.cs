/*
 * Lists the store's donut heaps on a mall page, beside buttons that lead to service pages and an
 * activity. OpenUI enters HallChargeState only while payments are open. OnVisable sets the buttons
 * and follows the bag and the activities, so a bag change runs UpdateItems again. UpdateItems
 * reuses what is in _items and allocates only what is missing.
 */
namespace Mirevo.Client.Economy;

/// <summary>Sells donuts for real money.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallCharge")]
[Until(Stay.Page)]
public class UIHallCharge : MallPage<UIHallCharge, HallChargeState>, IScreen<UIHallCharge>
{
    const int InSight = 5;

    public Node Content;
    public ScrollView PnlChargeScrollView;

    /// <summary>Pages of the publishing platform, and the activity in which players name a creator.</summary>
    public Node btnPayLog, btnFreeFlow, btnKefu, btnSupportACreator;

    public UIFirstPayItem UIFirstPayItem;

    readonly List<UIChargeItem> _items = [];

    public static void OpenUI(object? arg = null)
    {
        if (PayManager.PayOpened)
            HallChargeState.Enter();
        else
            UIPopupTips.ShowLocalized("Host_NoOrders");
    }

    public static void ShowUI(object? arg) => IsVisable = true;

    protected override void OnVisable()
    {
        base.OnVisable();
        btnPayLog.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_PayLog));
        btnFreeFlow.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_FreeFlow));
        // The pattern takes in both channels, so the function must be open for either of them.
        btnKefu.SetActive(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ClientService)
            && (CHANELTYPE)PlatformBridge.Instance.CurrentChannelId is CHANELTYPE.Parlo or CHANELTYPE.Cr);
        btnSupportACreator.SetActive(ActivityManager.Instance.CheckActByTypeByShow(ActivityType.SharingCode));
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateItems);
        Follow(ActivityManager.Instance.DataChgDlg, UIFirstPayItem._UpdateUI);
    }

    public void ShowPayLog() => AppUtil.OpenUrl(OrskUrl.Instance.PayLog, 0);

    public void ShowFreeFlow() => AppUtil.OpenUrl(OrskUrl.Instance.FreeFlow, 0);

    public void ShowService() => LoginPages.OpenHelp();

    public void SupportCreator() => UIHallActivity.OpenUI(AttachTab.UIHallSharingCode);

    void UpdateItems()
    {
        // The result can be ignored: with no rows the loop below hides the items.
        ShopMgr.Instance.GetChargeDatas(out var rows, isForStore: true);
        PnlChargeScrollView.Enabled = rows.Count > InSight;
        // A null from the pool ends the loop, which could otherwise go on forever; fewer heaps are
        // shown then.
        while (_items.Count < rows.Count && SceneObjectPoolMgr.Alloc<UIChargeItem>(Content) is { } made)
            _items.Add(made);
        // Runs over the items, not the rows: with 6 items and 4 rows the last two are hidden and
        // kept for later.
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Node.SetActive(i < rows.Count);
            if (i < rows.Count)
                _items[i].InitUI(rows[i], "");
        }
    }
}

public class HallChargeState : BriefScreenState<HallChargeState, UIHallCharge>;
