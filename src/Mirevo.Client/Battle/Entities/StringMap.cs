namespace Mirevo.Client.Battle;

/// <summary>Numbers for strings such as resource paths, so that plain entity data can hold them. 0 is never given out.</summary>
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
