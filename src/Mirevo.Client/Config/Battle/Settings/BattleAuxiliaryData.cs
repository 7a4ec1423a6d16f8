namespace Mirevo.Client.Config;

/// <summary>How much help a player gets.</summary>
public class BattleAuxiliaryData
{
    public string Title;

    /// <summary>The player's <see cref="Battle2PlayerData.AuxiliaryConfigId"/>.</summary>
    public int Key;

    public BattleAuxiliaryConfig StarUpAuxiliary = new();
    public uint StarUpAuxiliaryCount = 2;
    public BattleAuxiliaryConfig IdentityAuxiliary = new(), ChessAttributeAuxiliary = new();
}
