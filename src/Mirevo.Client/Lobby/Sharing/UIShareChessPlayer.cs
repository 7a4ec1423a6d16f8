/*
 * Fills the picture of an avatar from its goods data: name, quality, the model itself and remarks
 * in bubbles around it. A bubble in tipsBottom and its text in tips share one index, so tipsBottom
 * must not be shorter.
 */
namespace Mirevo.Client.Lobby;

/// <summary>An avatar in the middle of what people say about it.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareChessPlayer")]
public class UIShareChessPlayer : PictureOf<uint>
{
    const string Speech = "PlayerSkin_dialog_", NamePlate = "PlayerSkin_dikuang_", Ground = "PlayerSkinBg_",
        Sign = "PlayerSkin_quality_";

    public Image BG, nameBottom, qualityImg;
    public Text CPName, quality;
    public GoodsShow Show;
    public Image[] tipsBottom = [];
    public Text[] tips = [];

    /// <param name="id">Of the avatar.</param>
    protected override void Fill(uint id)
    {
        if (GoodsData.GetGoodsData(id, ITEMTYPE.ChessPlayerModel) is not { } goods)
            return;
        // One number picks ground, name plate and bubbles, so that they match; 0 is raised to 1.
        var tone = Math.Max(1, (int)goods.ShareBG);
        BG.SetSpriteDynamic(Ground + tone);
        nameBottom.SetSpriteDynamic(NamePlate + tone);
        qualityImg.SetSpriteDynamic(Sign + (int)goods.Quality);
        (CPName.Content, quality.Content) = (goods.Name, goods.ShareQualityText);
        Show.Show(goods);
        // The avatar's own remarks win; if they are null or empty, the general ones are used.
        var remarks =
            ShareWords.Parts(goods.ShareCheckerboard is { Length: > 0 } own ? own : Localization.GetText("Share_Remarks"), tips.Length);
        for (var i = 0; i < tips.Length; i++)
        {
            // Bubbles without a remark are hidden: three remarks for five bubbles leave the last
            // two out.
            tipsBottom[i].Node.SetActive(i < remarks.Length);
            tipsBottom[i].SetSpriteDynamic(Speech + tone);
            tips[i].Content = remarks.ElementAtOrDefault(i) ?? "";
        }
    }
}
