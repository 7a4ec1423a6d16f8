namespace Mirevo.Client.Economy;

/// <summary>Asks for confirmation before spending currency.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupCandyTips")]
[Until(Stay.Page)]
public class UIPopupCandyTips : UIClosableMenu<UIPopupCandyTips>
{
    const string Candy = "icon_candy", Donuts = "icon_donut", SkinShards = "item_piece_chessskin";

    public Text textTitle, textMoneyCount, textDiamondCount, textComment, textDes;
    public Image picCandy, picDiamond;
    public Node textAdd, moenyCandy, diamondCandy;

    Action? _onOk;

    /// <param name="showDes">One of <see cref="CandyTipType"/>.</param>
    public static void OpenUI(int moneyCount, int donutsCount, Action OnOk, string titleName, string comment,
        uint showDes = CandyTipType.CandyTipNone)
    {
        if (moneyCount > 0 && donutsCount > 0)
        {
            UIPopupTips.ShowLocalized("HallStoreNoCandy");
            return;
        }
        Fill(moneyCount, donutsCount, OnOk, titleName, comment, Candy, Donuts, showDes == CandyTipType.CandyTipDonuts || donutsCount == 0
            ? ""
            : ExplainRest(Localization.Within(GoodsData.TypeName(ITEMTYPE.Money)),
                Localization.Within(Localization.GetText("item_pay_candy_name", true)), 10));
    }

    /// <param name="worth">How much of the missing one stands for one of the other.</param>
    internal static string ExplainRest(string missing, string other, int worth) =>
        Localization.GetText("HallCandy_CostComment3", missing, other, 1, other, worth, missing);

    public static void OpenUIBySkin(MallConsume _mallConsume, int moneyCount, int donutsCount, Action OnOk,
        string titleName, string comment) =>
        Fill(moneyCount, donutsCount, OnOk, titleName, comment, _mallConsume.consumeData?.ModelRes ?? "", SkinShards,
            donutsCount > 0 ? MallGoods.GetDesBySkinDebris(_mallConsume) : "");

    public void OnClickOk()
    {
        var confirmed = _onOk;
        Close();
        confirmed?.Invoke();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(HallConnector.LinkLost, Close);
    }

    static void Fill(int first, int second, Action confirmed, string title, string comment, string firstPicture,
        string secondPicture, string explanation)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        var window = Instance;
        window._onOk = confirmed;
        (window.textTitle.Content, window.textComment.Content, window.textDes.Content) = (title, comment, explanation);
        (window.textMoneyCount.Content, window.textDiamondCount.Content) =
            (((long)first).ToGroupedString(), ((long)second).ToGroupedString());
        window.picCandy.SetSpriteDynamic(firstPicture);
        window.picDiamond.SetSpriteDynamic(secondPicture);
        window.moenyCandy.SetActive(first > 0);
        window.diamondCandy.SetActive(second > 0);
        window.textAdd.SetActive(first > 0 && second > 0);
    }
}
