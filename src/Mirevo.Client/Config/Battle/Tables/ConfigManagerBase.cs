using System.Reflection;
using System.Runtime.InteropServices;

namespace Mirevo.Client.Config;

/// <summary>
/// A battle table: the numbers of its rows lie side by side, their texts in a second list at the same places. Look up an id once and
/// keep the index.
/// </summary>
/// <typeparam name="DerType">The table itself.</typeparam>
/// <typeparam name="BType">Numbers of a row.</typeparam>
/// <typeparam name="MType">Texts of a row.</typeparam>
public abstract class ConfigManagerBase<DerType, BType, MType> : IConfigManager
    where DerType : ConfigManagerBase<DerType, BType, MType> where BType : struct where MType : class, new()
{
    static readonly FieldInfo[] _numbers = FieldsOf(typeof(BType));
    static readonly FieldInfo[] _texts = FieldsOf(typeof(MType));

    readonly Dictionary<ulong, int> _id2IndexMap = new(1024);
    readonly List<BType> _dataArray = [];
    readonly Dictionary<string, string> _mapKey = [];

    /// <param name="mapKey">Fields whose keys in the store have other names, such as "hp|health#radius|size".</param>
    protected ConfigManagerBase(string? mapKey = null)
    {
        instance = (DerType)this;
        if (!string.IsNullOrEmpty(mapKey))
            _mapKey = mapKey.Split('#').Select(pair => pair.Split('|')).ToDictionary(pair => pair[0], pair => pair[1]);
    }

    /// <summary>Null until the tables have been loaded.</summary>
    public static DerType? instance { get; private set; }

    public List<MType> modelConfigArray { get; } = [];

    public int Count => _dataArray.Count;

    /// <summary>The row that a fighter, buff or skill object was made from. False, and all zero, if it has none.</summary>
    public static bool TryGetRowOf(Entity entity, EntityManager entities, out BType row)
    {
        var isKnown = entities.TryGet<ConfigIndex>(entity, out var index) && index.configIndex >= 0 && instance != null;
        row = isKnown ? instance!.GetDataByIndex(index.configIndex) : default;
        return isKnown;
    }

    /// <returns>-1 if there is no such row.</returns>
    public int FindIndexById(ulong id) => _id2IndexMap.GetValueOrDefault(id, -1);

    /// <inheritdoc cref="FindIndexById(ulong)"/>
    public int FindIndexById(int id) => FindIndexById((ulong)id);

    /// <summary>The row in the table, not a copy.</summary>
    public ref BType GetDataByIndex(int index) => ref GeteDataList()[index];

    public Span<BType> GeteDataList() => CollectionsMarshal.AsSpan(_dataArray);

    public IReadOnlyDictionary<ulong, int> GeteId2IndexMap() => _id2IndexMap;

    public void Load(int section)
    {
        object numbers = default(BType);
        foreach (var field in _numbers)
        {
            var key = KeyOf(field);
            field.SetValue(numbers, key == "id" ? section : ReadNumber(section, key, field.FieldType));
        }
        var texts = new MType();
        foreach (var field in _texts)
            if (field.FieldType == typeof(string))
                field.SetValue(texts, MVConfigModule.AGetGameConfigStringByID(section, KeyOf(field)) ?? "");
        Add((ulong)section, (BType)numbers, texts);
    }

    public void PushReflectionValues(string idName, List<object[]> values)
    {
        var id = typeof(BType).GetField(idName) ?? throw new ArgumentException($"{typeof(BType).Name} has no {idName}.", nameof(idName));
        foreach (var row in values)
            Add((ulong)id.GetValue(row[0])!, (BType)row[0], (MType)row[1]);
    }

    public virtual void OnPostProcess() { }

    public void Dispose()
    {
        if (instance == this)
            instance = null;
    }

    static object? ReadNumber(int section, string key, Type type)
    {
        if (type == typeof(int))
            return MVConfigModule.AGetGameConfigIntByID(section, key);
        if (type == typeof(float))
            return MVConfigModule.AGetGameConfigFloatByID(section, key);
        if (type == typeof(bool))
            return MVConfigModule.AGetGameConfigBoolByID(section, key);
        return Enum.TryParse(type, MVConfigModule.AGetGameConfigStringByID(section, key), out var value) ? value : null;
    }

    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);

    string KeyOf(FieldInfo field) => _mapKey.GetValueOrDefault(field.Name, field.Name);

    /// <summary>The first row with an id keeps it.</summary>
    void Add(ulong id, BType numbers, MType texts)
    {
        _id2IndexMap.TryAdd(id, _dataArray.Count);
        _dataArray.Add(numbers);
        modelConfigArray.Add(texts);
    }
}
