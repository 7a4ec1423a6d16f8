namespace Mirevo.Client.Economy;

/// <summary>What has expired since the player last opened the bag. The bag tells about it once, even after a restart.</summary>
public partial class BagDataMgr
{
    const string ExpiredKey = "__exp_timeout_goods__";

    readonly HashSet<uint> _expTimeoutNeedShow = [];

    /// <summary>Leaves out what the player has again.</summary>
    public void LoadExpTimeoutNeedShowDatas()
    {
        _expTimeoutNeedShow.Clear();
        foreach (var text in AccountProfile.GetProfileString(ExpiredKey, "").Split(','))
            if (uint.TryParse(text, out var id) && id != 0 && GetGoodsData(id) == null)
                _expTimeoutNeedShow.Add(id);
    }

    public void AddToExpTimeoutNeedShow(uint id) => AddToExpTimeoutNeedShow([id]);

    public void AddToExpTimeoutNeedShow(IList<uint> ids)
    {
        var known = _expTimeoutNeedShow.Count;
        _expTimeoutNeedShow.UnionWith(ids);
        if (_expTimeoutNeedShow.Count > known)
            SaveExpTimeoutNeedShowDatas();
    }

    public void SaveExpTimeoutNeedShowDatas()
    {
        AccountProfile.SetProfileString(ExpiredKey, string.Concat(_expTimeoutNeedShow.Select(id => $"{id},")));
        AccountProfile.Save();
    }

    /// <summary>Each is returned once.</summary>
    public List<GoodsData> GetExpTimeoutNeedShowDatas()
    {
        var expired = _expTimeoutNeedShow.Where(id => GetGoodsData(id) == null).Select(id => GoodsData.Create(id, 1))
            .OfType<GoodsData>().Where(ABHelper.IsInWhiteResByData).ToList();
        if (_expTimeoutNeedShow.Count > 0)
        {
            _expTimeoutNeedShow.Clear();
            SaveExpTimeoutNeedShowDatas();
        }
        expired.Sort(GoodsData.ItemIComparerByQuality);
        return expired;
    }
}
