namespace Mirevo.Client.Economy;

/// <summary>
/// Two kinds of marks for new things. A thing is new if the player has never had it; that is remembered on this device. It was newly got if
/// it came since the login and hasn't been looked at.
/// </summary>
public partial class BagDataMgr
{
    const string GotGoodsKey = "_goods_got_";

    /// <summary>Something is new, or no longer.</summary>
    public readonly Signal BagNewGoodsChangeDlg = new();

    /// <summary>Something was newly got, or has been looked at.</summary>
    public readonly Signal NewGetGoodsDlg = new();

    /// <summary>Ids of everything the player has ever had.</summary>
    readonly HashSet<string> _gotGoods = [];

    readonly Dictionary<ITEMTYPE, List<GoodsIds>> _newGoods = [];
    readonly Dictionary<ITEMTYPE, HashSet<uint>> _newGetGoods = [];

    public int GetAllNewGoodsInBagShow => _bagShowTypes.Sum(GetNewGoodsCnt);

    public void NotifyBagNewGoodsChange() => BagNewGoodsChangeDlg.Invoke();

    public void NotifyNewGetGoodsChange() => NewGetGoodsDlg.Invoke();

    public void InitGotGoods()
    {
        _gotGoods.Clear();
        _gotGoods.UnionWith(AccountProfile.GetProfileString(GotGoodsKey, "").Split(',', StringSplitOptions.RemoveEmptyEntries));
    }

    public void SaveGotGoods()
    {
        AccountProfile.SetProfileString(GotGoodsKey, string.Join(',', _gotGoods));
        AccountProfile.Save();
    }

    /// <summary>The player has seen it.</summary>
    public void AddToGotGoods(uint id, string insId, bool bSave)
    {
        _gotGoods.Add($"{id}");
        foreach (var marks in _newGoods.Values)
        {
            if (marks.FindIndex(mark => mark.IsEqual(id, insId)) is not (>= 0 and var place))
                continue;
            marks.RemoveAt(place);
            break;
        }
        if (bSave)
            SaveGotGoods();
        NotifyBagNewGoodsChange();
    }

    public void AddToNewGoods(ITEMTYPE tp, uint id, string insId)
    {
        var marks = _newGoods.ListOf(tp);
        if (!marks.Exists(mark => mark.IsEqual(id, insId)))
            marks.Add(new GoodsIds(id, insId));
        NotifyBagNewGoodsChange();
    }

    public bool IsNewGoods(uint id, string insId) =>
        GetGoodsData(id, insId) is { } goods && _newGoods.TryGetValue(goods.Type, out var marks) && marks.Exists(mark => mark.IsEqual(id, insId));

    public int GetNewGoodsCnt(ITEMTYPE tp) => _newGoods.TryGetValue(tp, out var marks) ? marks.Count : 0;

    /// <summary>The player has seen everything of this type.</summary>
    public void SetNewGoodsToGotGoods(ITEMTYPE tp)
    {
        if (!_newGoods.TryGetValue(tp, out var marks) || marks.Count == 0)
            return;
        _gotGoods.UnionWith(marks.Select(mark => $"{mark.Id}"));
        marks.Clear();
        SaveGotGoods();
        NotifyBagNewGoodsChange();
    }

    public void SetAllNewGoodsToGotGoods()
    {
        _gotGoods.UnionWith(_newGoods.Values.SelectMany(marks => marks).Select(mark => $"{mark.Id}"));
        _newGoods.Clear();
        SaveGotGoods();
        NotifyBagNewGoodsChange();
    }
}
