/*
 * Stores dodge as a whole number with its version; 25 stands for 0.25.
 */
namespace Mirevo.Client.Battle;

/// <summary>In hundredths.</summary>
public struct DodgeData : IEntityData
{
    public int dodge;
    public byte version;
}
