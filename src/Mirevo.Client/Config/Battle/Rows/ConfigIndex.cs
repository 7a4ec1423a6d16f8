namespace Mirevo.Client.Config;

/// <summary>Row of the characters, or of the items; -1 for none.</summary>
public struct ConfigIndex : IEntityData
{
    public int configIndex;
}
