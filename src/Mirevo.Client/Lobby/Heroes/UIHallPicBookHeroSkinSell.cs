/*
 * Previews and requests the exchange of a whole skin series. OpenUI lets only a series with at
 * least one owned skin through, InitUI lists the owned skins beside the merged shards, and
 * OnClickSell sends the series id with each owned skin and its count, then closes the window.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Turns all skins of a series into shards, once the player has seen what goes and what comes.</summary>
[ResourceConfig("UI/Templates/Hall/PicBook/UIHallPicBookHeroSkinSell")]
[Until(Stay.Page)]
public class UIHallPicBookHeroSkinSell : UIClosableMenu<UIHallPicBookHeroSkinSell>
{
    public Text txtTitle;

    /// <summary>Places of the skins, and of the shards.</summary>
    public GoodsStrip Skins, Shards;

    SkinSeriesData _series;

    public static void OpenUI(SkinSeriesData? series)
    {
        // Comparing with true also turns away a null series, for which the expression is null.
        if (series?.listSkinData.Exists(static skin => skin.goodsData.Count > 0) != true)
            return;
        ShowPopup();
        Instance?.InitUI(series);
    }

    public void InitUI(SkinSeriesData series)
    {
        _series = series;
        var owned = series.listSkinData.FindAll(static skin => skin.goodsData.Count > 0);
        Skins.Show(owned.ConvertAll(static skin => skin.goodsData));
        // Merging adds up skins that yield the same shard; the title then names the last entry of
        // the merged list.
        var shards = Util.AwardMerge([.. owned.Select(skin => WorthOf(series.SeriesData, skin))])!;
        Shards.Show(shards);
        txtTitle.Content =
            Localization.GetText("Piece_Chip_WindowContent_2", shards.Count > 0 ? GoodsData.Create(shards[^1].Id, 0)?.Name ?? "" : "");
    }

    public void OnClickSell()
    {
        // Ownership and counts are read from the series again at the click, not taken from the
        // preview.
        BagDataMgr.Instance.RspSellChessSkin(_series.SeriesData.Id,
            [.. _series.listSkinData.Where(static skin => skin.goodsData.Count > 0)
                .Select(static skin => new Consume { Id = skin.goodsData.ID, Count = (uint)skin.goodsData.Count })]);
        Close();
    }

    static Award WorthOf(ChessSkinSeriesData row, SkinData skin)
    {
        // The level picks shard and rate, with levels other than 1 and 2 using the third pair.
        // Three copies at a rate of 10 give 30 shards.
        var (shard, each) = skin.lv switch
        {
            1 => (row.Lv1ExchangeType, row.Lv1ExchangeNum),
            2 => (row.Lv2ExchangeType, row.Lv2ExchangeNum),
            _ => (row.Lv3ExchangeType, row.Lv3ExchangeNum),
        };
        return new Award { Id = shard, Count = each * (uint)skin.goodsData.Count };
    }
}
