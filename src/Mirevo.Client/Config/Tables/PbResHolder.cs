using Google.Protobuf;

namespace Mirevo.Client.Config;

/// <summary>A table with a single record, which the player's country can replace.</summary>
public class PbResHolder<T>(string resPath, Action? callback = null) : ResHolder(resPath, callback) where T : class, IMessage<T>, new()
{
    T? _data;

    /// <summary>Null if the file can't be read.</summary>
    public T? Data
    {
        get
        {
            LoadIfNeeded();
            return _data;
        }
    }

    protected override void Reload() => _data = ReadZone<T>() ?? ReadTable<T>();

    protected override void Drop() => _data = null;
}
