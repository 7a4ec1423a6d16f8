namespace Mirevo.Client.Economy;

/// <summary>Presents what a paid pass gives on a great level, beside what the player got without one.</summary>
public class UIPassportSpecialPopup : UILink
{
    public GoodsShow Show;
    public Text TxtName;

    /// <summary>Contains what the player got.</summary>
    public Node Awards;

    readonly List<UIGoodsItem> _cells = [];

    public void Present(GoodsData great, List<GoodsData> got)
    {
        DoInitIfDont();
        TxtName.Content = great.Name;
        TxtName.Color = GlobalConfig.Instance.GetQualityColor((int)great.Quality);
        Show.Show(great);
        _cells.ShowFor(got, Awards);
    }

    public static void OnClickClose() => UIPopupPassportLvAward.DestroyInstance();

    public static void SkipPassportBuyPanel()
    {
        UIPopupPassportLvAward.DestroyInstance();
        UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBattlePassport);
    }
}
