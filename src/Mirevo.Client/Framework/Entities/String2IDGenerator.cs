namespace Mirevo.Client.Framework;

/// <summary>Gives each string a number, starting at 0.</summary>
public sealed class String2IDGenerator
{
    readonly Dictionary<string, int> _map = [];
    int _handle;

    public int GetId(string key)
    {
        if (!_map.TryGetValue(key, out var id))
            _map[key] = id = _handle++;
        return id;
    }
}
