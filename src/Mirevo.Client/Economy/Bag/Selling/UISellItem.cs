namespace Mirevo.Client.Economy;

/// <summary>Something of which copies can be sold, with their number.</summary>
public class UISellItem : UILink, IScrollViewFillItem
{
    public Node goodsItem;
    public Text txtName, txtType, textCount;
    public Slider sliCnt;

    SellItemData? _row;
    UIGoodsItem? _cell;
    int _shownCount;

    public override void Initialize()
    {
        sliCnt.OnChanged.Add(share =>
        {
            if (_row != null && (int)MathF.Round(share * _row.maxCnt) is var count && count != _row.tmpCnt)
                Choose(count);
        });
    }

    public void Less() => Choose((_row?.tmpCnt ?? 0) - 1);

    public void More() => Choose((_row?.tmpCnt ?? 0) + 1);

    void IScrollViewFillItem.SetFillParam(object? p, int idx)
    {
        if (p is not SellItemData row || _row == row && _shownCount == row.tmpCnt)
            return;
        DoInitIfDont();
        _row = row;
        UIGoodsItem.ShowAt(ref _cell, goodsItem, row.Data)?.SetShowCount(bShow: false, null);
        (txtName.Content, txtType.Content) = (row.Data.Name, row.Data.TypeStr);
        txtName.Color = GlobalConfig.Instance.GetQualityColor((int)row.Data.Quality);
        ShowCount(row);
    }

    void Choose(int count)
    {
        if (_row is not { } row)
            return;
        row.tmpCnt = Math.Clamp(count, 0, row.maxCnt);
        ShowCount(row);
        UIPopupBagSellSelect.Instance.RefreshAward();
    }

    void ShowCount(SellItemData row)
    {
        _shownCount = row.tmpCnt;
        textCount.Content = $"{row.tmpCnt}/{row.maxCnt}";
        sliCnt.Value = (float)row.tmpCnt / row.maxCnt;
    }
}
