/*
 * Offers donut heaps when a purchase lacks donuts and resumes it after a delivery. The first
 * OpenUI works out the shortfall and hands it to the second, which shows the popup and fills it
 * through InitUI. OnPaySuccess then leads to UpdateFastCharge, which closes the popup and runs the
 * callback kept in _onPayClick.
 */
namespace Mirevo.Client.Economy;

/// <summary>
/// Donuts are missing for a purchase: offers the smallest heap that is enough, and goes on by itself once it has arrived.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupFastCharge")]
[Until(Stay.Page)]
public class UIPopupFastCharge : UIClosableMenu<UIPopupFastCharge>
{
    const string SmallPicture = "_tips";

    public Text txtTitle;
    public Node Content, transFsiter;

    readonly List<UIChargeItem> _items = [];
    Action? _onPayClick;

    /// <param name="OnPayClick">Goes on with the purchase.</param>
    public static void OpenUI(MallConsume? _mallConsume, int _buyCount, Action? OnPayClick)
    {
        if (_mallConsume?.consumeData is not { } currency || _mallConsume.GetMallGoodsPrice(_buyCount) is not (> 0 and var price))
            return;
        // A price of 300 with 120 in the bag leaves 180 missing.
        var missing = price - BagDataMgr.Instance.GetGoodsCount(currency.ID, currency.InstanceId);
        if (missing <= 0)
            return;
        if (currency.Type == ITEMTYPE.Diamond)
            OpenUI(missing, OnPayClick);
        else
            UIPopupTips.ShowLocalized("HallStoreNoCandy");
    }

    public static void OpenUI(int needDiamondCnt, Action? OnPayClick)
    {
        if (needDiamondCnt < 0 || !PayManager.PayOpened)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(needDiamondCnt, OnPayClick);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(PayManager.Instance.OnPaySuccess, UpdateFastCharge);
        When(BagDataMgr.Instance.LoginDlg, Close);
    }

    void InitUI(int missing, Action? goOn)
    {
        _onPayClick = goOn;
        txtTitle.Content = Localization.GetText("HallMall_31", missing);
        ShopMgr.Instance.GetChargeDatas(out var rows, isForStore: true);
        rows.Sort(static (a, b) => b.Diamond.CompareTo(a.Diamond));
        // Rows run from most donuts to fewest, so FindLast gives the smallest heap that is enough:
        // of 980, 300 and 60 with 200 missing, 300. If none is enough, the largest is taken.
        var fitting = rows.FindLast(row => row.Diamond >= missing) ?? rows.FirstOrDefault();
        // Going up to the larger count also reaches items left from a longer list, which must be
        // hidden.
        for (var i = 0; i < Math.Max(rows.Count, _items.Count); i++)
        {
            if (i == _items.Count && SceneObjectPoolMgr.Alloc<UIChargeItem>(Content) is { } made)
                _items.Add(made);
            _items[i].Node.SetActive(i < rows.Count);
            if (i >= rows.Count)
                continue;
            var isBest = rows[i] == fitting;
            // Items are reused, so the parent is set each time; a heap recommended before has to
            // return to Content.
            _items[i].Node.SetParent(isBest ? transFsiter : Content, keepWorld: false);
            _items[i].InitUI(rows[i], SmallPicture);
            _items[i].SetRemmendState(isBest);
        }
    }

    /// <summary>
    /// The signal names no product, so a heap other than the recommended one also resumes the
    /// purchase.
    /// </summary>
    void UpdateFastCharge()
    {
        UIPopupTips.ShowLocalized("Pay_PaySuccess");
        Close();
        _onPayClick?.Invoke();
    }
}
