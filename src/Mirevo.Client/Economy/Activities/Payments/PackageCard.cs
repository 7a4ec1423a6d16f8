namespace Mirevo.Client.Economy;

/// <summary>A package that costs real money.</summary>
public class PackageCard : Component
{
    const float PayPause = 5000;

    public Text Title, Price, Hint;
    public GoodsStrip Contents;
    public Node btnBuy, Bought;

    ChargeData? _package;

    /// <param name="isSold">It can't be bought again.</param>
    /// <param name="hint">What else comes with it.</param>
    public void Show(ChargeData package, string title, bool isSold, string hint = "")
    {
        _package = package;
        (Title.Content, Hint.Content) = (title, hint);
        Price.Content = ShopMgr.Instance.GetChannelInfoByChargeData(package, isToUnit: true);
        Contents.Show(package.Awards);
        btnBuy.SetActive(!isSold);
        Bought.SetActive(isSold);
    }

    public void Buy()
    {
        if (_package != null && Util.OperateCD.IsOperate("Pay", PayPause))
            PayManager.StartPay(_package);
    }
}
