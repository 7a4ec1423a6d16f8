namespace Mirevo.Client.Economy;

/// <summary>What comes in and goes out. Every operation returns the new count, or 0 if nothing was done.</summary>
public partial class BagDataMgr
{
    readonly List<GoodsData> _goodsDatas = [];

    /// <summary>The same objects by type.</summary>
    readonly Dictionary<ITEMTYPE, List<GoodsData>> _goodsDic = [];

    /// <summary>Takes over the server's record. Goods without art in this package are left out.</summary>
    public int AddGoods(CSDTItem? item)
    {
        if (item == null)
            return 0;
        var goods = GetGoodsData(item.Id, item.InstanceId);
        if (goods == null)
        {
            goods = GoodsData.Create(item.Id, item.Count);
            if (goods == null || !ABHelper.IsInWhiteResByData(goods))
                return 0;
            (goods.InstanceId, goods.ExpireTime) = (item.InstanceId, item.SurviveTime);
            AddGoods(goods);
        }
        goods.Update(item);
        if (goods.ExpireTime != 0 || IsExpiringCoupon(goods))
            AddGoodsToExp(goods);
        SetGoodsDataChange(goods.Type);
        return goods.Count;
    }

    /// <summary>Adds an award. Call it through <see cref="AwardConsumeHandler"/>.</summary>
    public int AddGoods(Award? awd)
    {
        if (awd == null)
            return 0;
        var goods = GetGoodsData(awd.Id, awd.InstanceId);
        if (goods == null)
        {
            goods = GoodsData.Create(awd.Id, 0);
            if (goods == null)
                return 0;
            (goods.InstanceId, goods.ExpireTime) = (awd.InstanceId, Math.Max(0, awd.SurviveTime));
            AddGoods(goods);
            goods.Update(awd);
        }
        else if (goods.ExpireTime != 0 && awd.SurviveTime > 0)
            goods.ExpireTime = Math.Max(goods.ExpireTime, awd.SurviveTime);
        else
        {
            if (goods.ExpireTime != 0)
                EndTrial(goods);
            goods.Update(awd);
        }
        if (goods.ExpireTime != 0)
            AddGoodsToExp(goods);
        SetGoodsDataChange(goods.Type);
        if (goods.BaseData is { Visible: true })
        {
            AddNewGetGoods(goods);
            if (!_gotGoods.Contains($"{goods.ID}"))
            {
                AddToNewGoods(goods.Type, goods.ID, goods.InstanceId);
                TryToAutoEquip(goods.Type, goods.ID);
            }
        }
        return goods.Count;
    }

    /// <param name="cnt">Negative to take something away.</param>
    public int AddGoods(uint id, string instanceId, int cnt)
    {
        var goods = GetGoodsData(id, instanceId);
        if (goods == null)
        {
            if (cnt <= 0 || GoodsData.Create(id, 0) is not { } created)
                return 0;
            goods = created;
            goods.InstanceId = instanceId;
            AddGoods(goods);
        }
        goods.Count += cnt;
        return Settle(goods);
    }

    /// <summary>Adds an object. The caller makes sure that the bag doesn't have it yet.</summary>
    public void AddGoods(GoodsData gd)
    {
        _goodsDatas.Add(gd);
        _goodsDic.ListOf(gd.Type).Add(gd);
        if (gd.Type == ITEMTYPE.ChessPlayerModel)
            GetChessPlayer(gd.ParentId)?.SetGoodsUsing(gd);
    }

    public void RemoveGoods(GoodsData? gd)
    {
        if (gd == null)
            return;
        _goodsDic.ListOf(gd.Type).Remove(gd);
        if (gd.Type == ITEMTYPE.ChessPlayerModel)
            GetChessPlayer(gd.ParentId)?.SetGoodsFree(gd);
        AddToGotGoods(gd.ID, "", bSave: true);
        RemoveNewGetGoods(gd.ID);
        _goodsDatas.Remove(gd);
    }

    public void RemoveGoods(uint id, string insId) => RemoveGoods(GetGoodsData(id, insId));

    /// <summary>Takes what the server has taken. Call it through <see cref="AwardConsumeHandler"/>.</summary>
    public int ConsumeGoods(Consume? cos)
    {
        if (cos == null || GetGoodsData(cos.Id, cos.InstanceId) is not { } goods)
            return 0;
        goods.Update(cos);
        return Settle(goods);
    }

    /// <summary>Called when something enters the bag for the first time. New things wait until the player chooses them.</summary>
    public void TryToAutoEquip(ITEMTYPE tp, uint id) { }

    /// <summary>What was lent now belongs to the player.</summary>
    void EndTrial(GoodsData goods)
    {
        goods.ExpireTime = 0;
        goods.Count--;
        RemoveGoodsFromExp(goods);
    }

    int Settle(GoodsData goods)
    {
        if (goods.Count < 1)
            RemoveGoods(goods);
        SetGoodsDataChange(goods.Type);
        return goods.Count;
    }
}
