using Mirevo.Client.Economy;
using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Desktop;

sealed class WheelPage : GalleryPage
{
    protected override void Fill()
    {
        Show(14);
        Step("Few", () => Show(4));
        Step("Many", () => Show(14));
        Step("One on", () => Turn(-30));
        Step("Two back", () => Turn(60));
    }

    void Turn(float angle) => Link.Get("Wheel")!.Get<UIRotatePanel>()!.MoveItems(angle, bAdjust: true);

    void Show(int count)
    {
        var goods = Enumerable.Range(1, count).Select(i => new GoodsData
        {
            ID = (uint)i,
            BaseData = new Msg.ItemData { Id = (uint)i, Icon = $"head_{i:00}", Name = $"Goods_{1000 + i % 4}", Quality = (Msg.ITEMQUALITY)(i % 6 + 1) },
        }).ToList();
        Link.Get("Item")!.Get<UIRotatePanelItem>()!.InitUI(goods, goods[2], Pick, null);
        Link.Get<Image>("Picked").SetSpriteDynamic(goods[2].BaseData!.Icon);
    }

    void Pick(UIDiscMoveItem item) => Link.Get<Image>("Picked").SetSpriteDynamic(item.Data?.BaseData?.Icon);
}
