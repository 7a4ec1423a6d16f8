namespace Mirevo.Client.Economy;

/// <summary>Marks what the player has never had before. What was had is remembered on this device.</summary>
/// <param name="changed">Something is new, or no longer.</param>
sealed class NewGoods(Signal changed)
{
    const string ProfileKey = "_goods_got_";

    /// <summary>Ids of everything the player has ever had.</summary>
    readonly HashSet<string> _had = [];

    readonly Dictionary<ITEMTYPE, List<GoodsIds>> _marks = [];

    public void Load()
    {
        _had.Clear();
        _had.UnionWith(AccountProfile.GetProfileString(ProfileKey, "").Split(',', StringSplitOptions.RemoveEmptyEntries));
    }

    public void Save() => AccountProfile.SetProfileString(ProfileKey, string.Join(',', _had));

    public bool WasHad(uint id) => _had.Contains($"{id}");

    public int CountOf(ITEMTYPE type) => _marks.TryGetValue(type, out var marks) ? marks.Count : 0;

    public bool Contains(GoodsData goods) =>
        _marks.TryGetValue(goods.Type, out var marks) && marks.Exists(mark => mark.IsEqual(goods.ID, goods.InstanceId));

    public void Mark(ITEMTYPE type, uint id, string instanceId)
    {
        var marks = _marks.ListOf(type);
        if (!marks.Exists(mark => mark.IsEqual(id, instanceId)))
            marks.Add(new GoodsIds(id, instanceId));
        changed.Invoke();
    }

    /// <summary>The player has seen it.</summary>
    public void Unmark(uint id, string instanceId, bool save)
    {
        _had.Add($"{id}");
        foreach (var marks in _marks.Values)
        {
            if (marks.FindIndex(mark => mark.IsEqual(id, instanceId)) is not (>= 0 and var place))
                continue;
            marks.RemoveAt(place);
            break;
        }
        if (save)
            Save();
        changed.Invoke();
    }

    /// <summary>The player has seen everything of this type.</summary>
    public void Unmark(ITEMTYPE type)
    {
        if (CountOf(type) > 0)
            Unmark([_marks[type]]);
    }

    public void UnmarkAll() => Unmark([.. _marks.Values]);

    public void Clear() => _marks.Clear();

    void Unmark(List<GoodsIds>[] seen)
    {
        foreach (var marks in seen)
        {
            _had.UnionWith(marks.Select(static mark => $"{mark.Id}"));
            marks.Clear();
        }
        Save();
        changed.Invoke();
    }
}
