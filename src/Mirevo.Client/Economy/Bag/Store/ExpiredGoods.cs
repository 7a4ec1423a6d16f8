namespace Mirevo.Client.Economy;

/// <summary>What has expired since the player last opened the bag. The bag tells about it once, even after a restart.</summary>
sealed class ExpiredGoods(OwnedGoods owned)
{
    const string ProfileKey = "__exp_timeout_goods__";

    readonly HashSet<uint> _untold = [];

    /// <summary>Leaves out what the player has again.</summary>
    public void Load()
    {
        _untold.Clear();
        foreach (var text in AccountProfile.GetProfileString(ProfileKey, "").Split(','))
            if (uint.TryParse(text, out var id) && id != 0 && owned.Find(id) == null)
                _untold.Add(id);
    }

    public void Save() => AccountProfile.SetProfileString(ProfileKey, string.Concat(_untold.Select(static id => $"{id},")));

    public void Add(params IEnumerable<uint> ids)
    {
        var known = _untold.Count;
        _untold.UnionWith(ids);
        if (_untold.Count > known)
            Save();
    }

    /// <summary>Each is returned once.</summary>
    public List<GoodsData> Take()
    {
        var expired = _untold.Where(id => owned.Find(id) == null).Select(static id => GoodsData.Create(id, 1))
            .OfType<GoodsData>().Where(ABHelper.IsInWhiteResByData).ToList();
        if (_untold.Count > 0)
        {
            _untold.Clear();
            Save();
        }
        expired.Sort(GoodsData.ItemIComparerByQuality);
        return expired;
    }
}
