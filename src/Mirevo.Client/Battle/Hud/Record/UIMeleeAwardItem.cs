/*
 * Shows an award through one pooled goods cell, which later InitUI calls fill again.
 */
namespace Mirevo.Client.Battle;

/// <summary>What a melee gives, as a cell that explains itself.</summary>
public class UIMeleeAwardItem : UILink
{
    [Authored] Node _goParent;
    UIGoodsItem? _item;

    public void InitUI(Award? award)
    {
        // Goods are created first, so an award without any takes no cell from the pool.
        if (award is null || GoodsData.Create(award.Id, award.Count) is not { } goods
            || (_item ??= SceneObjectPoolMgr.Alloc<UIGoodsItem>()) is not { } cell)
            return;
        cell.Node.ResetTransfrom(_goParent);
        cell.InitUI(goods, null, bDefCB: true, tipsPosType: eTipsPos.Above);
    }
}
