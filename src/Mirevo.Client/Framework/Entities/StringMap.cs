namespace Mirevo.Client.Framework;

/// <summary>Gives strings such as resource paths a number that fits into plain entity data. 0 is never used.</summary>
[AutoCreateSingleton]
public sealed class StringMap : Singleton<StringMap>
{
    readonly List<string> _key2String = [];
    readonly Dictionary<string, int> _hashMap = [];

    public int GetKey(string value)
    {
        if (_hashMap.TryGetValue(value, out var key))
            return key;
        _key2String.Add(value);
        return _hashMap[value] = _key2String.Count;
    }

    public string GetValue(int key) => _key2String[key - 1];
}
