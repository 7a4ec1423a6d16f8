using Google.Protobuf;

namespace Mirevo.Client.Config;

/// <summary>A table that is a single record. A country's own record replaces it.</summary>
public class PbResHolder<T>(string resPath, Action? callback = null) : ResHolder(resPath, callback) where T : class, IMessage<T>, new()
{
    T? _data;

    /// <summary>Null when there is no readable file.</summary>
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
