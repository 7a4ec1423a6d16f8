namespace Mirevo.Client.Battle;

/// <summary>Gives strings such as resource paths a number that fits into plain entity data. 0 is never used.</summary>
[AutoCreateSingleton]
public sealed class StringMap : Singleton<StringMap>
{
    readonly List<string> __key2String = [];
    readonly Dictionary<string, int> __hashMap = [];

    public int GetKey(string value)
    {
        if (__hashMap.TryGetValue(value, out var key)) return key;
        __key2String.Add(value);
        return __hashMap[value] = __key2String.Count;
    }

    public string GetValue(int key) => __key2String[key - 1];
}
