namespace Mirevo.Client.Battle;

/// <summary>Pieces, creeps and summoned units, one row for each number of stars.</summary>
public class BattleCharacterConfigManager
    : ConfigManagerBase<BattleCharacterConfigManager, BattleCharacterData, BattleCharacterManagedData>;
