namespace Mirevo.Client.Lobby;

/// <summary>An avatar in the middle of what people say about it.</summary>
[ResourceConfig(resKey)]
public class UIShareChessPlayer : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Share/UIShareChessPlayer";

    const string Speech = "PlayerSkin_dialog_", NamePlate = "PlayerSkin_dikuang_", Ground = "PlayerSkinBg_";

    public Image BG, nameBottom;
    public Text CPName, quality;
    public GoodsShow Show;
    public Image[] tipsBottom = [];
    public Text[] tips = [];

    public override uint param => AttachTab.UIShareChessPlayer;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;

    /// <param name="arg">The <see cref="GoodsData"/>.</param>
    public override void InitUI(object? arg = null)
    {
        if (arg is not GoodsData goods)
            return;
        var tone = Math.Max(1, (int)goods.ShareBG);
        BG.SetSpriteDynamic(Ground + tone);
        nameBottom.SetSpriteDynamic(NamePlate + tone);
        (CPName.Content, quality.Content) = (goods.Name, goods.ShareQualityText);
        Show.Show(goods);
        var remarks =
            ShareWords.Parts(goods.ShareCheckerboard is { Length: > 0 } own ? own : Localization.GetText("Share_Remarks"), tips.Length);
        for (var i = 0; i < tips.Length; i++)
        {
            tipsBottom[i].Node.SetActive(i < remarks.Length);
            tipsBottom[i].SetSpriteDynamic(Speech + tone);
            tips[i].Content = remarks.ElementAtOrDefault(i) ?? "";
        }
    }
}
