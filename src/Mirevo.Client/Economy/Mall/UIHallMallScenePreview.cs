namespace Mirevo.Client.Economy;

/// <summary>Presents a board that the mall sells: the whole window looks at it, as in a match.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallScenePreview")]
[Until(Stay.Page)]
public class UIHallMallScenePreview : BoardPage<UIHallMallScenePreview, HallMallSceneState, MallGoods>
{
    public MallOfferPanel Panel;

    MallGoods? _mallGoods;

    protected override GoodsData? Board => _mallGoods?.ResGoodData ?? _mallGoods?.GoodsData;

    public static void OpenUI(MallGoods? mallGoods)
    {
        if (mallGoods != null)
            HallMallSceneState.Enter(mallGoods);
    }

    public override void InitUI(MallGoods goods)
    {
        if (goods.GoodsData.VideoSoruce is { Length: > 0 } film)
            UIPopupPlayVideo.PlayVideo(UIVideoPlayer.PackCNDPath(film), onlySkip: true);
        _mallGoods = goods;
        ShowBoard();
        Panel.InitUI(goods);
    }
}

public class HallMallSceneState : ScreenState<HallMallSceneState, UIHallMallScenePreview>;
