namespace Mirevo.Client.Battle;

/// <summary>The board of another player is being watched.</summary>
public struct PlayerSwitchEvent
{
    public bool IsLock;
    public uint Id;
}
