namespace Mirevo.Client.Economy;

/// <summary>Describes an offer beside its preview.</summary>
public class UIMallGoodsItemDes : UILink
{
    public Text txtName, txtQuality, txtType, txtDes, txtTime, txtOwned;
    public Image imgQuality;
    public Node Time;

    public void InitUI(GoodsData goods, MallGoods? offer)
    {
        DoInitIfDont();
        (txtName.Content, txtQuality.Content, txtType.Content, txtDes.Content) = (goods.Name, goods.QualityText, goods.TypeStr, goods.Des);
        imgQuality.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        var owned = BagDataMgr.Instance.GetGoodsData(goods.ID, "");
        txtOwned.Content = owned switch
        {
            null => "",
            { ExpireTime: not 0 } => Localization.GetText("Mall_TrialLeft", Util.GetTimeRemain2(owned.RemainTime)),
            _ => Localization.GetText("Bag_44", owned.Count),
        };
        var left = offer?.GetUpdateTime ?? "";
        Time.SetActive(left != "");
        txtTime.Content = left;
    }
}
