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

    /// <param name="offer">Null for goods that aren't looked at in the mall.</param>
    public void InitUI(GoodsData goods, MallGoods? offer)
    {
        DoInitIfDont();
        (_data, _mallGoods) = (goods, offer);
        (txtName.Content, txtQuality.Content, txtType.Content, txtDes.Content) = (goods.Name, goods.QualityText, goods.TypeStr, goods.Des);
        imgQua1.SetSpriteDynamic($"ui_ty_inventory_pinzhi{(int)goods.Quality}");
        imgTypeIcon.SetSpriteDynamic($"ck_type_{(int)goods.Type}");
        imgQuality.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        RefreshTimes();
    }

    /// <summary>Trials and sales run out while the player looks.</summary>
    public void RefreshTimes()
    {
        if (_data == null)
            return;
        var owned = BagDataMgr.Instance.GetGoodsData(_data.ID);
        txtOwned.Content = _mallGoods?.LimitText is { Length: > 0 } limit ? Localization.GetText("Mall_Bought", limit) : owned switch
        {
            null => "",
            { ExpireTime: not 0, RemainTime: <= 0 } => Localization.GetText("GoodsSet_VT_1", true),
            { ExpireTime: not 0 } => Localization.GetText("Mall_TrialLeft", Util.GetTimeRemain2(owned.RemainTime)),
            _ => Localization.GetText("Bag_44", owned.Count),
        };
        txtTime.Content = _mallGoods?.GetUpdateTime ?? "";
        Time.SetActive(txtTime.Content != "");
    }

    protected override void HookEnable() => Repeat(nameof(RefreshTimes), Every, Every);
}
