namespace Mirevo.BattleCore;

/// <summary>The races and the class of a hero; 0 means none.</summary>
public readonly record struct Kinship(int Race1, int Race2, int Class)
{
    public bool Has(int synergyId) => synergyId != 0 && (Race1 == synergyId || Race2 == synergyId || Class == synergyId);
}
