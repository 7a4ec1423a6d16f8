using Google.Protobuf;
using Google.Protobuf.Collections;

namespace Mirevo.Client.Config;

/// <summary>The rows of a table, with those of the player's country last. Nobody may change them.</summary>
public class PbResListHolder<T, TElement>(string resPath, Action? callback = null) : ResHolder(resPath, callback)
    where T : class, IMessage<T>, new()
    where TElement : class, IMessage<TElement>
{
    /// <summary>Countries have no rows of their own.</summary>
    public bool TagExcludeZone;

    RepeatedField<TElement>? _datas;

    /// <summary>Empty when there is no readable file.</summary>
    public RepeatedField<TElement> Datas
    {
        get
        {
            LoadIfNeeded();
            return _datas!;
        }
    }

    protected override bool HasNoZones => TagExcludeZone;

    /// <summary>For large tables that are needed once: the next read loads them again.</summary>
    public void ReleaseData() => Forget();

    protected override void Reload()
    {
        _datas = TableRows<T, TElement>.Of(ReadTable<T>()) ?? [];
        if (TableRows<T, TElement>.Of(ReadZone<T>()) is { } rows)
            _datas.AddRange(rows);
    }

    protected override void Drop() => _datas = null;
}
