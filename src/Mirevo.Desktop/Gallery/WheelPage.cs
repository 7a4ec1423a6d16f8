/*
 * Shows a wheel of goods and the picture of the picked one. Show fills the wheel and keeps its
 * size in _count, which Click needs to count round it; picks come back through Pick.
 */
namespace Mirevo.Desktop;

sealed class WheelPage : GalleryPage
{
    UIRotatePanelItem _item = null!;
    int _count;

    protected override void Fill()
    {
        _item = UIBattleHelper.GetUIRotatePanelItem()!;
        _item.Node.SetParent(Link.Get("Item"), keepWorld: false);
        Show(14);
        Step("Few", () => Show(4));
        Step("Many", () => Show(14));
        Step("One on", () => Click(1));
        Step("Two back", () => Click(-2));
    }

    void Click(int steps)
    {
        var wheel = _item.RotatePanel!;
        // The items are found by nodes named after their index. Adding _count keeps the remainder
        // from going negative: from index 1 of 4, two back gives (1 - 2 + 4) % 4 = 3.
        wheel.Node.Find($"{(wheel.GetNearItem()!.Idx + steps + _count) % _count}")?.Get<UIDiscMoveItem>()?.OnClickGoods();
    }

    void Show(int shown)
    {
        _count = shown;
        var goods = Enumerable.Range(1, _count).Select(i => GoodsData.Create(new Msg.ItemData
        {
            Id = (uint)i, Icon = $"head_{i:00}", Name = $"Goods_{1000 + i % 4}", Quality = (Msg.ITEMQUALITY)(i % 6 + 1),
        }, 1)!).ToList();
        // The third item is chosen at the start, so shown must be at least 3.
        _item.InitUI(goods, goods[2], Pick, null);
        Link.Get<Image>("Picked").SetSpriteDynamic(goods[2].BaseData!.Icon);
    }

    void Pick(UIDiscMoveItem picked) => Link.Get<Image>("Picked").SetSpriteDynamic(picked.Data?.BaseData?.Icon);
}
