namespace Mirevo.Client.Economy;

/// <summary>A package that costs real money.</summary>
public class PackageCard : Component
{
    public Text Title, Price;

    /// <summary>The best thing in it. A click shows it as it is in the game.</summary>
    public Image Special;
    public GoodsStrip Contents;

    ChargeData? _package;
    GoodsData? _special;

    public void Show(ChargeData package, string title)
    {
        _package = package;
        Title.Content = title;
        (_special, var others) = PackageGoods.Of(package);
        Special.SetSpriteDynamic(_special?.GetSpriteName(eSpriteSizeType.Big));
        Price.Content = ShopMgr.Instance.GetChannelInfoByChargeData(package, isToUnit: true);
        Contents.Show(others);
    }

    public void Preview() => FunctionSkip.OpenUIByGoodsData(_special, Special.Node, eTipsPos.Above);

    public void Buy()
    {
        if (_package != null)
            PayManager.StartPayOnce(_package);
    }
}
