/*
 * Shows one offer as a card and passes a click on to the offer, which checks the goods again
 * before it asks the server.
 */
namespace Mirevo.Client.Economy;

/// <summary>Something that can be had for other goods, with its price on the button.</summary>
public class ExchangeCard : Component
{
    public GoodsStrip ImgAward;
    public Text TxtAwardName, TxtQuality, TxtCanGet;
    public Image ImgCanGet;
    public GrayGraphics GetBtn;
    public Node GoIsGet;

    ExchangeTaskInfo? _offer;

    public void Show(ExchangeTaskInfo offer)
    {
        _offer = offer;
        ImgAward.Show(offer.Awards.Take(1));
        var award = offer.Awards is [var first, ..] ? GoodsData.Create(first.Id, 0) : null;
        TxtAwardName.Content = award?.Name ?? "";
        var quality = (int)(award?.Quality ?? 0);
        (TxtQuality.Content, TxtQuality.Color) =
            (Localization.GetText($"Share_QuaTxt_{quality}"), GlobalConfig.Instance.GetQualityColor(quality));
        // Only the first cost is displayed, but CanExchange checks them all: the button can be
        // grey although the player has enough of the good shown.
        if (offer.Conds is [var cost, ..])
        {
            ImgCanGet.SetSpriteDynamic(GoodsData.Create(cost.Id, 0)?.GetSpriteName(eSpriteSizeType.Null));
            TxtCanGet.Content = $"x{cost.Count}";
        }
        // At the limit the button gives way to GoIsGet. If only goods are lacking, it stays,
        // greyed.
        GetBtn.Node.SetActive(!offer.OverExchangeTime);
        GetBtn.SetGray(!offer.CanExchange());
        GoIsGet.SetActive(offer.OverExchangeTime);
    }

    public void Exchange() => _offer?.Exchange();
}
