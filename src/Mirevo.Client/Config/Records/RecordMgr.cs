/*
 * Keeps small values in memory as text, grouped by screen name and then by key. The typed setters
 * turn their value into culture-independent text and end in SetString; the typed getters parse
 * what GetString finds. The type isn't stored, so a value can be read back as another type if its
 * text parses. SetAccount drops the groups and the permanent marks when the id differs.
 */
using System.Globalization;

namespace Mirevo.Client.Config;

/// <summary>Remembers the state of screens until another account logs in. Nothing is saved to disk.</summary>
[AutoCreateSingleton]
public class RecordMgr : ComponentSingleton<RecordMgr>
{
    readonly Dictionary<eRecordName, Dictionary<eRecordKey, string>> _recordDatas = [];
    /// <summary>
    /// Names whose group RemoveRecord leaves alone. The mark doesn't protect them from SetAccount.
    /// </summary>
    readonly HashSet<eRecordName> _tagDontRemove = [];
    string _accountId = "";

    public void SetString(eRecordName name, eRecordKey key, string value)
    {
        if (!_recordDatas.TryGetValue(name, out var group))
            _recordDatas[name] = group = [];
        group[key] = value;
    }

    public void SetInt(eRecordName name, eRecordKey key, int value) => SetString(name, key, TextOf(value));

    public void SetUint(eRecordName name, eRecordKey key, uint value) => SetString(name, key, TextOf(value));

    public void SetLong(eRecordName name, eRecordKey key, long value) => SetString(name, key, TextOf(value));

    /// <summary>
    /// Stored as "1" or "0", so GetInt can read it too.
    /// </summary>
    public void SetBool(eRecordName name, eRecordKey key, bool value) => SetInt(name, key, value ? 1 : 0);

    /// <param name="hasData">False if nothing was remembered, so the default is returned.</param>
    public string GetString(eRecordName name, eRecordKey key, out bool hasData, string def = "")
    {
        // Needs a start value, because && skips the inner lookup when the group is missing and
        // then nothing else assigns it.
        string? value = null;
        hasData = _recordDatas.TryGetValue(name, out var group) && group.TryGetValue(key, out value);
        return value ?? def;
    }

    /// <summary>
    /// hasData tells whether a text was stored, not whether it could be parsed: for a stored "abc"
    /// this returns def with hasData true.
    /// </summary>
    public int GetInt(eRecordName name, eRecordKey key, out bool hasData, int def = 0) => Get(name, key, out hasData, def);

    public uint GetUint(eRecordName name, eRecordKey key, out bool hasData, uint def = 0) => Get(name, key, out hasData, def);

    public long GetLong(eRecordName name, eRecordKey key, out bool hasData, long def = 0) => Get(name, key, out hasData, def);

    public float GetFloat(eRecordName name, eRecordKey key, out bool hasData, float def = 0) => Get(name, key, out hasData, def);

    /// <summary>
    /// The default takes the same way through 1 and 0. Just 1 counts as true, so a 2 stored by
    /// SetInt reads as false.
    /// </summary>
    public bool GetBool(eRecordName name, eRecordKey key, out bool hasData, bool def = false) =>
        GetInt(name, key, out hasData, def ? 1 : 0) == 1;

    /// <summary>Clears a screen's state, unless it is marked as permanent.</summary>
    public void RemoveRecord(eRecordName name)
    {
        if (!_tagDontRemove.Contains(name))
            _recordDatas.Remove(name);
    }

    public void SetRemoveTag(eRecordName name, bool dontRemove)
    {
        if (dontRemove)
            _tagDontRemove.Add(name);
        else
            _tagDontRemove.Remove(name);
    }

    /// <summary>Clears everything if the account changes.</summary>
    public void SetAccount(string id)
    {
        // Logging in again with the same id keeps the remembered state.
        if (id == _accountId)
            return;
        _accountId = id;
        _recordDatas.Clear();
        _tagDontRemove.Clear();
    }

    static string TextOf(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);

    /// <summary>Also returns the default if the text isn't a number.</summary>
    T Get<T>(eRecordName name, eRecordKey key, out bool hasData, T def) where T : ISpanParsable<T> =>
        T.TryParse(GetString(name, key, out hasData), CultureInfo.InvariantCulture, out var value) ? value : def;
}
