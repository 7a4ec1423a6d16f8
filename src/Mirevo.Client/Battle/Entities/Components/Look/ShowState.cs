/*
 * Holds a visibility switch with its version; a default value is hidden.
 */
namespace Mirevo.Client.Battle;

public struct ShowState : IEntityData
{
    public bool isShow;
    public byte version;
}
