/*
 * Holds one current set of tables in static fields and answers queries from it by section and key.
 * Every way of loading ends in Load, which swaps the tables and their name index together.
 * LoadGameData ties the current set to a handle, and GetCharacterData works from that handle, so
 * later loads don't alter what it reads. The two iterators each have a single cursor that all
 * callers share.
 */
using System.Globalization;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The config store: the packaged battle tables by section and key. A load replaces what was there.</summary>
static unsafe class MVConfigModule
{
    /// <summary>
    /// Addresses are kept as nint because a pointer type can't be a generic argument. The handle is
    /// part of the key, so one id has a separate record under each handle.
    /// </summary>
    static readonly Dictionary<(int Handle, int Id), nint> _characters = [];
    /// <summary>
    /// The name index that was current when each handle was made. It stays valid because Load
    /// builds a new dictionary instead of clearing the old one.
    /// </summary>
    static readonly Dictionary<int, Dictionary<string, ConfigSection>> _gameData = [];

    static ConfigBlob _blob = new();
    static Dictionary<string, ConfigSection> _sections = [];
    /// <summary>
    /// Beginning a new walk drops the one in progress.
    /// </summary>
    static IEnumerator<ConfigSection> _sectionWalk = Enumerable.Empty<ConfigSection>().GetEnumerator();
    static IEnumerator<string> _keyWalk = Enumerable.Empty<string>().GetEnumerator();

    /// <summary>
    /// Returns true or throws. Reading and parsing come before Load, so a missing or unreadable
    /// file leaves the previous tables in place.
    /// </summary>
    public static bool LoadGameConfig(string? ConfigPath) => Load(MatchSource.Parse(File.ReadAllText(Path(ConfigPath))).Config);

    public static bool LoadGameConfigFromBin(string? ConfigPath) => Load(ConfigBlob.Read(File.ReadAllBytes(Path(ConfigPath))));

    /// <summary>
    /// Takes the configuration text itself, not a path; null is parsed as empty text.
    /// </summary>
    public static bool LoadGameConfigFromByte(string? data) => Load(MatchSource.Parse(data ?? "").Config);

    public static bool LoadGameConfigFromByteModule(NativeList<byte>* data)
    {
        ListOperations.NotNull(data, nameof(data));
        return Load(ConfigBlob.Read(data->Items));
    }

    /// <summary>
    /// Writes the tables loaded at this moment and overwrites an existing file.
    /// </summary>
    public static bool ExportGameConfigToBin(string? ConfigPath)
    {
        File.WriteAllBytes(Path(ConfigPath), _blob.Write());
        return true;
    }

    /// <summary>
    /// A null section or key is looked up as an empty name, and an unknown section is answered by
    /// an empty one instead of an exception.
    /// </summary>
    public static string GetGameConfigString(string? Section, string? Key) => Of(Section).Text(Key ?? "");
    public static int GetGameConfigInt(string? Section, string? Key) => Of(Section).Int(Key ?? "");
    public static float GetGameConfigFloat(string? Section, string? Key) => Of(Section).Float(Key ?? "");
    public static bool GetGameConfigBool(string? Section, string? Key) => Of(Section).Bool(Key ?? "");

    /// <summary>
    /// Sections of numbered things are named by the number in plain digits: ID 1001 asks section
    /// "1001".
    /// </summary>
    public static string GetGameConfigStringByID(int ID, string? Key) => GetGameConfigString(Name(ID), Key);
    public static int GetGameConfigIntByID(int ID, string? Key) => GetGameConfigInt(Name(ID), Key);
    public static float GetGameConfigFloatByID(int ID, string? Key) => GetGameConfigFloat(Name(ID), Key);
    public static bool GetGameConfigBoolByID(int ID, string? Key) => GetGameConfigBool(Name(ID), Key);

    // The same queries for callers that hold their texts in 8-bit units
    public static string AGetGameConfigStringByID(int ID, string? Key) => GetGameConfigString(Name(ID), Key);
    public static int AGetGameConfigIntByID(int ID, string? Key) => GetGameConfigInt(Name(ID), Key);
    public static float AGetGameConfigFloatByID(int ID, string? Key) => GetGameConfigFloat(Name(ID), Key);
    public static bool AGetGameConfigBoolByID(int ID, string? Key) => GetGameConfigBool(Name(ID), Key);

    public static bool HasGameConfigSection(string? Section) => _sections.ContainsKey(Section ?? "");
    public static bool HasGameConfigKey(string? Section, string? KeyName) => Of(Section).Has(KeyName ?? "");
    public static bool HasGameConfigSectionByID(int ID) => HasGameConfigSection(Name(ID));
    public static bool HasGameConfigKeyByID(int ID, string? KeyName) => HasGameConfigKey(Name(ID), KeyName);

    /// <summary>
    /// Walks the rows rather than the name index, so repeated names are counted and returned each
    /// time: rows A, B, A give 3, while lookups know two sections.
    /// </summary>
    public static int BeginGameConfigSectionIterator()
    {
        _sectionWalk = _blob.Rows.GetEnumerator();
        return _blob.Rows.Count;
    }

    public static string? NextSectionIterator() => _sectionWalk.MoveNext() ? _sectionWalk.Current.Name : null;

    public static string? ANextSectionIterator() => NextSectionIterator();

    /// <summary>
    /// The count is that of the section's keys; the names then come one by one from
    /// NextSectionKeyIterator, with null at the end.
    /// </summary>
    public static int BeginGameConfigKeyIterator(string? Section)
    {
        var keys = Of(Section).Keys;
        _keyWalk = keys.GetEnumerator();
        return keys.Count;
    }

    public static string? NextSectionKeyIterator() => _keyWalk.MoveNext() ? _keyWalk.Current : null;

    /// <summary>Builds the rules' tables from what is loaded and returns their handle.</summary>
    public static int LoadGameData()
    {
        // Tables and index must come from the same load, since GetCharacterData checks an id in
        // the one and reads its values from the other. Handles start at 1, and a second call
        // without a new load still gives a new handle.
        var handle = LoadedContent.Add(new MatchContent(_blob));
        _gameData.Add(handle, _sections);
        return handle;
    }

    /// <summary>The record stays the store's.</summary>
    public static NativeCharacterData* GetCharacterData(int res_handle, int id)
    {
        // Repeated requests return the same address, so a change made through it shows for all
        // holders.
        if (_characters.TryGetValue((res_handle, id), out var known))
            return (NativeCharacterData*)known;
        // An unknown handle throws here; an unknown id gives null and isn't remembered.
        if (!LoadedContent.Of(res_handle).Characters.ContainsKey(id))
            return null;

        // Uses the index kept for this handle, not the current one, which a later load may have
        // replaced. The indexer throws if the character has no section of its own.
        var row = _gameData[res_handle][Name(id)];
        // Not all fields are plain copies: an atk_range of 150 becomes 1.5, Value repeats the
        // level, and phone_chsid is the id asked for.
        var data = (NativeCharacterData*)NativeTypes.CharacterData.New();
        *data = new()
        {
            ai_start_delay = row.Float("ai_start_delay"),
            type = row.Int("type"),
            level = row.Int("level"),
            star = row.Int("star"),
            max_star = row.Int("max_star"),
            rare = row.Int("rare"),
            race_skill1_id = row.Int("raceskill1_id"),
            race_skill2_id = row.Int("raceskill2_id"),
            pro_skill_id = row.Int("proskill_id"),
            my_skill1_id = row.Int("skill_id"),
            normal_atk_skill_id = row.Int("normal_atk_id"),
            normal_atk_range = row.Int("atk_range") / 100f,
            damage_earn_magic_max_value = row.Int("damage_earn_magic_max_value"),
            self_radius = row.Float("radius"),
            movable = row.Int("movable"),
            Value = row.Int("level"),
            AiRowPos = row.Int("AiRowPos"),
            hp = row.Int("hp"),
            mp = row.Int("magic"),
            sort_index = row.Int("sort_index"),
            phone_chsid = id,
        };
        // Stored only once it is filled, so a failed read leaves no half-made record behind.
        _characters[(res_handle, id)] = (nint)data;
        return data;
    }

    static bool Load(ConfigBlob loaded)
    {
        var byName = new Dictionary<string, ConfigSection>();
        // TryAdd keeps the first row of a repeated name. The index is complete before the fields
        // are swapped, so a failure here leaves the old tables in use.
        foreach (var row in loaded.Rows)
            byName.TryAdd(row.Name, row);
        (_blob, _sections) = (loaded, byName);
        return true;
    }

    /// <summary>An absent section has no values.</summary>
    static ConfigSection Of(string? section) => _sections.GetValueOrDefault(section ?? "") ?? new ConfigSection("");

    /// <summary>
    /// The invariant culture keeps the sign of a negative id the same on every machine.
    /// </summary>
    static string Name(int id) => id.ToString(CultureInfo.InvariantCulture);

    static string Path(string? path) =>
        string.IsNullOrEmpty(path) ? throw new ArgumentException("A file name is needed.", "ConfigPath") : path;
}
