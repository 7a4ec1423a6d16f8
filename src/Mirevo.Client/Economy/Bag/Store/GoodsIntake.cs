/*
 * Applies gains and losses to the goods in the bag, whether they come as a server record, an
 * award, a cost or a plain count. Incoming goods are looked up by id and instance id and created
 * if they are missing. Consume and the Add with a count end in Settle, which removes goods whose
 * count fell below 1. Goods with a time limit are handed to bag.Lent, and SetGoodsDataChange is
 * called for the type after the change.
 */
namespace Mirevo.Client.Economy;

/// <summary>What comes into the bag and goes out. Every operation returns the new count, or 0 if nothing was done.</summary>
sealed class GoodsIntake(BagDataMgr bag)
{
    /// <summary>Takes over the server's record. Goods without art in this package are left out.</summary>
    public int Add(CSDTItem? item)
    {
        if (item == null)
            return 0;
        var goods = bag.Owned.Find(item.Id, item.InstanceId);
        if (goods == null)
        {
            goods = GoodsData.Create(item.Id, item.Count);
            if (goods == null || !ABHelper.IsInWhiteResByData(goods))
                return 0;
            (goods.InstanceId, goods.ExpireTime) = (item.InstanceId, item.SurviveTime);
            Add(goods);
        }
        goods.Update(item);
        // ExpireTime is 0 for goods without an end of their own, but a coupon can still end by its
        // row and has to be watched too.
        if (goods.ExpireTime != 0 || LentGoods.IsExpiringCoupon(goods))
            bag.Lent.Watch(goods);
        bag.SetGoodsDataChange(goods.Type);
        return goods.Count;
    }

    /// <summary>
    /// Lent goods awarded for a limited time again just keep the later end: 1000 and 900 give 1000,
    /// and the count stays as it is.
    /// </summary>
    public int Add(Award? award)
    {
        if (award == null)
            return 0;
        var goods = bag.Owned.Find(award.Id, award.InstanceId);
        if (goods == null)
        {
            goods = GoodsData.Create(award.Id, 0);
            if (goods == null)
                return 0;
            (goods.InstanceId, goods.ExpireTime) = (award.InstanceId, Math.Max(0, award.SurviveTime));
            Add(goods);
            goods.Update(award);
        }
        else if (goods.ExpireTime != 0 && award.SurviveTime > 0)
            goods.ExpireTime = Math.Max(goods.ExpireTime, award.SurviveTime);
        else
        {
            // Has to precede Update, so that the lent piece isn't counted along with the award.
            if (goods.ExpireTime != 0)
                EndTrial(goods);
            goods.Update(award);
        }
        if (goods.ExpireTime != 0)
            bag.Lent.Watch(goods);
        bag.SetGoodsDataChange(goods.Type);
        if (goods.BaseData is { Visible: true })
        {
            bag.Fresh.Mark(goods);
            // Mark doesn't record the id as had, so a second award before the player has looked is
            // new again and tries to equip again.
            if (!bag.New.WasHad(goods.ID))
            {
                bag.New.Mark(goods.Type, goods.ID, goods.InstanceId);
                bag.TryToAutoEquip(goods.Type, goods.ID);
            }
        }
        return goods.Count;
    }

    /// <param name="count">Negative to take something away.</param>
    public int Add(uint id, string instanceId, int count)
    {
        var goods = bag.Owned.Find(id, instanceId);
        if (goods == null)
        {
            // Nothing can be taken from goods that the bag lacks, so they are created for a
            // positive count only.
            if (count <= 0 || GoodsData.Create(id, 0) is not { } created)
                return 0;
            goods = created;
            goods.InstanceId = instanceId;
            Add(goods);
        }
        goods.Count += count;
        return Settle(goods);
    }

    /// <summary>Adds an object. The caller makes sure that the bag doesn't have it yet.</summary>
    public void Add(GoodsData goods)
    {
        bag.Owned.Add(goods);
        if (goods.Type == ITEMTYPE.ChessPlayerModel)
            bag.Avatars.Find(goods.ParentId)?.SetGoodsUsing(goods);
    }

    public void Remove(GoodsData? goods)
    {
        if (goods == null)
            return;
        bag.Owned.Remove(goods);
        if (goods.Type == ITEMTYPE.ChessPlayerModel)
            bag.Avatars.Find(goods.ParentId)?.SetGoodsFree(goods);
        // This also records the id as had, so the same goods aren't marked as new when they are
        // awarded again.
        bag.New.Unmark(goods.ID, "", save: true);
        bag.Fresh.Unmark(goods.ID);
    }

    public int Consume(Consume? cost)
    {
        if (cost == null || bag.Owned.Find(cost.Id, cost.InstanceId) is not { } goods)
            return 0;
        goods.Update(cost);
        return Settle(goods);
    }

    /// <summary>What was lent now belongs to the player.</summary>
    void EndTrial(GoodsData goods)
    {
        goods.ExpireTime = 0;
        goods.Count--;
        bag.Lent.Forget(goods);
    }

    int Settle(GoodsData goods)
    {
        // Goods with a count of 2 that lose 2 end at 0 and leave the bag, while the object still
        // supplies the type and count below.
        if (goods.Count < 1)
            Remove(goods);
        bag.SetGoodsDataChange(goods.Type);
        return goods.Count;
    }
}
