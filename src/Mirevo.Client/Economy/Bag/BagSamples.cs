/*
 * Offers one sample that sets seven goods cells in a row, 130 apart and centred on 0, so that
 * their looks can be compared: 3001 is grey, 12005 has the owned tag and 10501 the opposite one.
 */
namespace Mirevo.Client.Economy;

sealed class BagSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIGoodsItem)] = () =>
        {
            var canvas = Canvas();
            foreach (var (x, id, count) in new (int, uint, uint)[] { (-390, 1000, 880), (-260, 1001, 35), (-130, 1100, 1), (0, 3101, 2),
                (130, 12005, 1), (260, 10501, 1), (390, 3001, 12) })
            {
                var cell = SceneObjectPoolMgr.Alloc<UIGoodsItem>()!;
                cell.Node.SetParent(canvas, keepWorld: false);
                cell.RectNode.AnchoredPosition = new Vector2(x, 0);
                cell.InitUI(GoodsData.Create(id, count), null, bDefCB: true);
                cell.SetShowName(true);
                if (id == 3001)
                    cell.SetGray(true);
                // Both tags are set on every cell, with false where they don't belong.
                cell.SetOwnTag(id == 12005);
                cell.SetUnOwnTag(id == 10501);
            }
        },
    };
}
