/*
 * Holds a 32-bit number, too narrow for the 64-bit handles of ArrayHash.
 */
namespace Mirevo.Client.Battle;

public struct Handle : IEntityData
{
    public uint handle;
}
