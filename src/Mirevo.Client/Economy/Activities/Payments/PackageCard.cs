namespace Mirevo.Client.Economy;

/// <summary>A package that costs real money.</summary>
public class PackageCard : Component
{
    const float PayPause = 5000;

    public Text Title, Price, Hint;

    /// <summary>The best thing in it. A click shows it as it is in the game.</summary>
    public Image Special;
    public GoodsStrip Contents;
    public Node btnBuy, Bought;

    ChargeData? _package;
    GoodsData? _special;

    /// <param name="isSold">It can't be bought again.</param>
    /// <param name="hint">What else comes with it.</param>
    public void Show(ChargeData package, string title, bool isSold, string hint = "")
    {
        _package = package;
        (Title.Content, Hint.Content) = (title, hint);
        Hint.Node.SetActive(hint != "");
        List<GoodsData> goods = [.. package.Awards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()];
        _special = goods.Find(static each => each.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene) ?? goods.FirstOrDefault();
        Special.SetSpriteDynamic(_special?.GetSpriteName(eSpriteSizeType.Big));
        Price.Content = ShopMgr.Instance.GetChannelInfoByChargeData(package, isToUnit: true);
        Contents.Show([.. goods.Where(each => each != _special)]);
        btnBuy.SetActive(!isSold);
        Bought.SetActive(isSold);
    }

    public void Preview() => FunctionSkip.OpenUIByGoodsData(_special, Special.Node, eTipsPos.Above);

    public void Buy()
    {
        if (_package != null && Util.OperateCD.IsOperate("Pay", PayPause))
            PayManager.StartPay(_package);
    }
}
