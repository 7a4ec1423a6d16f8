/*
 * Keeps a running count for each item, set anew at login and then changed by update messages,
 * which arrive once Initialize has registered this object. Both ways go through Add and raise
 * DataChangeDlg once, after the last change, so listeners see finished numbers.
 */
namespace Mirevo.Client.Economy;

/// <summary>Number of items the player owns.</summary>
public partial class BagDataMgr
{
    /// <summary>Counts by item id, and by instance id for unique items.</summary>
    readonly Dictionary<(uint Id, string Instance), long> _counts = [];

    public long CandyShowValue => CountOf(ITEMTYPE.Money);

    public long DonutsShowValue => CountOf(ITEMTYPE.Diamond);

    public long GingerbreadShowValue => CountOf(ITEMTYPE.GingerbreadMan);

    public override void Initialize() => HallConnector.Instance.Network.RegisterMsgCallback(this);

    public override void Uninitialize() => HallConnector.Instance.Network.UnregisterMsgCallback(this);

    public long GetGoodsCount(uint id, string instanceId) => _counts.GetValueOrDefault((id, instanceId));

    void OnLogin(CSRspLogin rsp)
    {
        // Add works on top of what is there, so a second login would otherwise double the counts.
        _counts.Clear();
        foreach (var item in rsp.Items)
            Add(item.Id, item.InstanceId, item.Count);
        DataChangeDlg?.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfUpdateItem)]
    void OnUpdate(CSTcpMsg msg)
    {
        if (msg.Ntf?.UpdateItem is not { } update)
            return;
        // Spending goes first, and Add stops at 0, so the order matters: with 2 owned, 5 spent and
        // 3 won, 3 remain; the other way round it would be 0.
        foreach (var spent in update.Consumes)
            Add(spent.Id, spent.InstanceId, -(long)spent.Count);
        foreach (var won in update.Awards)
            Add(won.Id, won.InstanceId, won.Count);
        DataChangeDlg?.Invoke();
    }

    void Add(uint id, string instance, long count) => _counts[(id, instance)] = Math.Max(0, GetGoodsCount(id, instance) + count);

    /// <summary>
    /// Adds up all instances anew at each read; ids without base data are passed over.
    /// </summary>
    long CountOf(ITEMTYPE type)
    {
        var sum = 0L;
        foreach (var ((id, _), count) in _counts)
            if (CfgDataMgr.Instance.GetItemBaseData(id)?.Type == type)
                sum += count;
        return sum;
    }
}
