namespace Mirevo.Client.Economy;

/// <summary>Sells copies. At first all but the one that stays are chosen, and the sum counts along.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIPopupBagSellSelect")]
[Until(Stay.Page)]
public class UIPopupBagSellSelect : UIClosableMenu<UIPopupBagSellSelect>
{
    static readonly uint[] _currencies = [1000, 1001, 1100];

    public ScrollViewFiller svfGoods;
    public Node uISellItem;
    public Text txtTotalItems, tgTxt, ttqTxt, jbrTxt;
    public Node tg, ttq, jbr;

    readonly List<SellItemData> _sellItems = [];

    /// <summary>Leaves out what can't be sold.</summary>
    public static void Show(IEnumerable<GoodsData> goods)
    {
        var rows = goods.Select(SellItemData.CreatItem).Where(row => row.maxCnt > 0).ToList();
        if (rows.Count == 0)
        {
            UIPopupTips.ShowLocalized("Bag_NoCopies");
            return;
        }
        ShowPopup();
        if (HasInstance)
            Instance.SetShow(rows);
    }

    /// <summary>What the chosen copies bring, each currency once.</summary>
    public List<Award> GetSellAwards() =>
    [
        .. _sellItems.SelectMany(row => row.Data.BaseData!.ConvertAwards, (row, award) => (award.Id, Count: award.Count * (long)row.tmpCnt))
            .GroupBy(award => award.Id,
                (id, awards) => new Award { Id = id, Count = (uint)Math.Min(uint.MaxValue, awards.Sum(award => award.Count)) }),
    ];

    protected override void OnInitialize()
    {
        base.OnInitialize();
        uISellItem.SetActive(false);
        svfGoods.Template = uISellItem;
        When(BagDataMgr.Instance.LoginDlg, Close);
    }

    void SetShow(List<SellItemData> rows)
    {
        _sellItems.Clear();
        _sellItems.AddRange(rows);
        svfGoods.ItemsParams = rows;
        svfGoods.RefreshItems();
        RefreshAward();
    }

    /// <summary>Also called by the rows.</summary>
    internal void RefreshAward()
    {
        txtTotalItems.Content = Localization.GetText("Bag_49", _sellItems.Sum(row => row.tmpCnt));
        var sum = GetSellAwards();
        ReadOnlySpan<(Node Slot, Text Text)> slots = [(tg, tgTxt), (ttq, ttqTxt), (jbr, jbrTxt)];
        for (var i = 0; i < slots.Length; i++)
        {
            var award = sum.Find(award => award.Id == _currencies[i]);
            slots[i].Slot.SetActive(award != null);
            slots[i].Text.Content = ((long)(award?.Count ?? 0)).ToGroupedString();
        }
    }

    /// <summary>Chooses again everything that can go.</summary>
    public void Reset()
    {
        foreach (var row in _sellItems)
            row.tmpCnt = row.maxCnt;
        svfGoods.RefreshItems();
        RefreshAward();
    }

    public void Confirm()
    {
        var sold = _sellItems.FindAll(row => row.tmpCnt > 0);
        if (sold.Count == 0 || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.BagSellItem))
            return;
        if (sold.FindAll(row => row.Data.isConfirmSell) is { Count: > 0 } rare)
            UIPopupSellConfrim.Show(rare, () => Sell(sold));
        else
            Sell(sold);
    }

    void Sell(List<SellItemData> sold)
    {
        BagDataMgr.Instance.ReqSellGoods([.. sold.Select(row => new CSDTItem { Id = row.Data.ID, InstanceId = row.Data.InstanceId,
            Count = (uint)row.tmpCnt })], null);
        Close();
    }
}
