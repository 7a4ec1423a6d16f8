namespace Mirevo.Client.Battle;

/// <summary>Gives each string a number, starting at 0.</summary>
public sealed class String2IDGenerator
{
    readonly Dictionary<string, int> __map = [];
    int __handle;

    public int GetId(string key)
    {
        if (!__map.TryGetValue(key, out var id)) __map[key] = id = __handle++;
        return id;
    }
}
