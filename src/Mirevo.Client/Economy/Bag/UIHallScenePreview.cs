namespace Mirevo.Client.Economy;

/// <summary>Presents a board as it is in a match.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallScenePreview")]
[Until(Stay.Page), Bar(ToolBarShowType.None, ToolBarShowType2.None)]
public class UIHallScenePreview : BoardPage<UIHallScenePreview, HallScenePreviewState, GoodsData>
{
    public GoodsUsePanel Panel;

    GoodsData? _goods;

    protected override GoodsData? Board => _goods?.Presented;

    public static void OpenUI(GoodsData? goodsData)
    {
        if (goodsData != null)
            HallScenePreviewState.Enter(goodsData);
    }

    public override void InitUI(GoodsData goods)
    {
        _goods = goods;
        ShowBoard();
        Panel.InitUI(goods, canShare: true);
    }
}

public class HallScenePreviewState : BriefScreenState<HallScenePreviewState, UIHallScenePreview>;
