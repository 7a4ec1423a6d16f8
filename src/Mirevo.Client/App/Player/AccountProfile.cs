using System.Globalization;
using System.Text;

namespace Mirevo.Client.App;

/// <summary>Small values that this device keeps for each account: what was shown, what was chosen last. Changes save themselves.</summary>
public static class AccountProfile
{
    static string? _account;
    static readonly OrderedDictionary<string, string> _profileDict = [];

    /// <summary>Null without an account, or if its file must not be written.</summary>
    static KeptFile? _file;

    public static readonly Signal<string, RedPointState> RedPointStateChangeCallback = new();

    /// <summary>The player's id; empty or null while logged out. Changing it loads that player's values.</summary>
    public static string? Accout
    {
        get => _account;
        set
        {
            if (_account == value)
                return;
            Save();
            (_account, _file) = (value, null);
            Load();
        }
    }

    /// <summary>Waits until all changes lie on the disk. Only for moments after which nothing can be written any more.</summary>
    public static void Save() => _file?.Finish();

    public static void Load()
    {
        if (string.IsNullOrEmpty(_account))
            return;
        _profileDict.Clear();
        // The id comes from the server, so it must not lead to other folders.
        if (!SafePath.TryJoin($"{Utility.PersistentDataPath}/AccountProfile", _account + ".dat", out var path))
            return;
        try
        {
            foreach (var line in Utility.SafeReadAllLines(path))
                Read(line);
            _file = new(path, Write);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {fault.Message} It stays as it is, and what this account sees and chooses now is forgotten.");
        }
    }

    public static string GetProfileString(string name, string defaultVal) =>
        _profileDict.TryGetValue(name, out var text) ? text : defaultVal;

    public static int GetProfileInt(string key, int defaultVal) => Parse(key, defaultVal);

    public static uint GetProfileUint(string key, uint defaultVal) => Parse(key, defaultVal);

    public static long GetProfileLong(string key, long defaultVal) => Parse(key, defaultVal);

    public static ulong GetProfileUlong(string key, ulong defaultVal) => Parse(key, defaultVal);

    public static float GetProfileFloat(string name) => Parse(name, 0f);

    public static void SetProfileString(string key, string val)
    {
        if (_profileDict.TryGetValue(key, out var old) && old == val)
            return;
        _profileDict[key] = val;
        _file?.Change();
    }

    public static void SetProfileInt(string key, int val) => Set(key, val);

    public static void SetProfileUint(string key, uint val) => Set(key, val);

    public static void SetProfileLong(string key, long val) => Set(key, val);

    public static void SetProfileUlong(string key, ulong val) => Set(key, val);

    /// <summary>Marks something new that the player hasn't seen yet. Names that are already known don't change.</summary>
    public static void AddRedPoint(string name)
    {
        if (string.IsNullOrEmpty(name) || !_profileDict.TryAdd(name, "0"))
            return;
        _file?.Change();
        RedPointStateChangeCallback.Invoke(name, RedPointState.New);
    }

    /// <summary>Whether anything new has a name that starts with this text.</summary>
    public static bool CheckRedPoint(string pattern) =>
        _profileDict.Any(entry => entry.Value == "0" && entry.Key.StartsWith(pattern, StringComparison.Ordinal));

    static T Parse<T>(string key, T fallback) where T : struct, IParsable<T> =>
        _profileDict.TryGetValue(key, out var text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    static void Set(string key, IFormattable value) => SetProfileString(key, value.ToString(null, CultureInfo.InvariantCulture));

    static byte[] Write() =>
        Encoding.UTF8.GetBytes(string.Concat(_profileDict.Select(static entry => $"{entry.Key}={entry.Value.Replace("\n", "\\n")}\n")));

    /// <summary>Splits at the first '=' only, because a value can contain more.</summary>
    static void Read(string line)
    {
        if (line.Split('=', 2, StringSplitOptions.RemoveEmptyEntries) is [var key, var value])
            _profileDict[key.Trim()] = value.Trim().Replace("\\n", "\n");
    }
}
