/*
 * Fills a panel with one item's texts, colour and icons, then keeps its owned line and sale
 * countdown current. InitUI stores the goods and the optional offer; after that the one-second
 * repeat calls RefreshTimes, and changes of the bag call ShowOwned. Both look the item up in the
 * bag by ID, so count and time left come from there and not from the goods passed in.
 */
namespace Mirevo.Client.Economy;

/// <summary>Describes goods beside their preview.</summary>
public class UIMallGoodsItemDes : UILink
{
    const float Every = 1;

    public Text txtName, txtQuality, txtType, txtDes, txtTime, txtOwned;
    public Image imgQuality, imgQua1, imgTypeIcon;
    public Node Time;

    GoodsData? _data;
    MallGoods? _mallGoods;
    OfferClock _sale;
    ClockFace _trial;

    /// <param name="offer">Null for goods that aren't looked at in the mall.</param>
    public void InitUI(GoodsData goods, MallGoods? offer)
    {
        DoInitIfDont();
        (_data, _mallGoods) = (goods, offer);
        (txtName.Content, txtQuality.Content, txtType.Content, txtDes.Content) = (goods.Name, goods.QualityText, goods.TypeStr, goods.Des);
        imgQua1.SetSpriteDynamic($"ui_ty_inventory_pinzhi{(int)goods.Quality}");
        imgTypeIcon.SetSpriteDynamic($"ck_type_{(int)goods.Type}");
        imgQuality.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        // RefreshTimes repeats this only when a clock reports a change, so new goods are written
        // out here first.
        ShowOwned();
        RefreshTimes();
    }

    /// <summary>Trials and sales run out while the player looks.</summary>
    public void RefreshTimes()
    {
        if (_data == null)
            return;
        // -1 stands for goods that aren't owned or don't expire, which keeps them apart from a
        // trial that has just run out: a RemainTime of -5 becomes 0.
        var trial = BagDataMgr.Instance.GetGoodsData(_data.ID) is { ExpireTime: not 0, RemainTime: var left } ? Math.Max(0, left) : -1;
        // The single | evaluates both sides, so the trial clock is asked even if the sale clock
        // has already answered true.
        if (_sale.Show(_mallGoods?.NextChange ?? 0, txtTime, Time) | _trial.HasMoved(trial, hasSeconds: true))
            ShowOwned();
    }

    protected override void HookEnable()
    {
        Follow(BagDataMgr.Instance.DataChangeDlg, ShowOwned);
        Repeat(RefreshTimes, Every, Every);
    }

    void ShowOwned()
    {
        if (_data == null)
            return;
        var owned = BagDataMgr.Instance.GetGoodsData(_data.ID);
        // The offer's limit text wins over the owned state. Among the cases the expired trial must
        // stand before the running one, whose pattern would match it too.
        txtOwned.Content = _mallGoods?.LimitText is { Length: > 0 } limit ? limit : owned switch
        {
            null => "",
            { ExpireTime: not 0, RemainTime: <= 0 } => Localization.GetText("GoodsSet_VT_1", true),
            { ExpireTime: not 0 } => Localization.GetText("Mall_TrialLeft", Util.GetTimeRemain2(owned.RemainTime)),
            _ => Localization.GetText("Bag_44", owned.Count),
        };
    }
}
