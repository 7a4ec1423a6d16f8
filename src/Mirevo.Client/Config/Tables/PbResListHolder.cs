using Google.Protobuf;
using Google.Protobuf.Collections;

namespace Mirevo.Client.Config;

/// <summary>The rows of a table, with those of the player's country last. Don't change them.</summary>
public class PbResListHolder<T, TElement>(string resPath, Action? callback = null) : ResHolder(resPath, callback)
    where T : class, IMessage<T>, new()
    where TElement : class, IMessage<TElement>
{
    /// <summary>Ignores rows for single countries.</summary>
    public bool TagExcludeZone;

    /// <summary>Returns the id of a row, for tables that have one.</summary>
    public Func<TElement, uint>? IdOf;

    Dictionary<uint, TElement>? _byId;
    RepeatedField<TElement>? _datas;

    /// <summary>Empty if the file can't be read.</summary>
    public RepeatedField<TElement> Datas
    {
        get
        {
            LoadIfNeeded();
            return _datas!;
        }
    }

    /// <summary>The first row with this id.</summary>
    public TElement? Find(uint id)
    {
        LoadIfNeeded();
        return (_byId ?? Index()).TryGetValue(id, out var row) ? row : null;
    }

    protected override bool HasNoZones => TagExcludeZone;

    /// <summary>Frees the memory of large tables that are rarely used. The next read loads them again.</summary>
    public void ReleaseData() => Forget();

    Dictionary<uint, TElement> Index()
    {
        _byId = [];
        foreach (var row in _datas!)
            _byId.TryAdd(IdOf!(row), row);
        return _byId;
    }

    protected override void Reload()
    {
        _byId = null;
        _datas = TableRows<T, TElement>.Of(ReadTable<T>()) ?? [];
        if (TableRows<T, TElement>.Of(ReadZone<T>()) is { } rows)
            _datas.AddRange(rows);
    }

    protected override void Drop()
    {
        _datas = null;
        _byId = null;
    }
}
