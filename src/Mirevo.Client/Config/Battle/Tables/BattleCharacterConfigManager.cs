namespace Mirevo.Client.Config;

/// <summary>Pieces, creeps and summoned units, one row for each number of stars.</summary>
public class BattleCharacterConfigManager
    : ConfigManagerBase<BattleCharacterConfigManager, BattleCharacterData, BattleCharacterManagedData>
{
    const int FirstModel = 1_000_000, ModelsPerRow = 100;

    /// <summary>Ids of rows by the ids of their models. They belong to the table, so that an update brings new ones.</summary>
    public IReadOnlyDictionary<uint, uint> IdsByModel => field is { Count: > 0 } known ? known : field = ByModel(static _ => true);

    /// <summary>The same of heroes only.</summary>
    public IReadOnlyDictionary<uint, uint> HeroesByModel =>
        field is { Count: > 0 } known ? known : field = ByModel(static row => row.type is 1 or 5 or 6);

    Dictionary<uint, uint> ByModel(Predicate<BattleCharacterData> isWanted)
    {
        var ids = new Dictionary<uint, uint>();
        foreach (ref readonly var row in GeteDataList())
            if (isWanted(row))
                ids.TryAdd((uint)(FirstModel + row.sort_index * ModelsPerRow), (uint)row.id);
        return ids;
    }
}
