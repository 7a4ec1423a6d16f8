namespace Mirevo.Client.Economy;

[ResourceConfig("UI/Templates/Hall/Bag/UIHallAwardShow")]
[Until(Stay.Page)]
public class UIHallAwardShow : GoodsPage<UIHallAwardShow, HallAwardShowState>
{
    static bool _canShare;

    protected override bool CanShare => _canShare;

    /// <summary>Boards and chests have previews of their own.</summary>
    /// <param name="canShare">Lets the player show an own avatar to friends.</param>
    public static void OpenUI(GoodsData? goodsData, bool canShare)
    {
        _canShare = canShare;
        if (goodsData?.Presented.Type == ITEMTYPE.Scene)
            UIHallScenePreview.OpenUI(goodsData);
        else if (goodsData?.Type == ITEMTYPE.RandChest)
            UIHallRandomBox.OpenUI(goodsData);
        else if (goodsData != null)
            HallAwardShowState.Enter(goodsData);
    }
}
