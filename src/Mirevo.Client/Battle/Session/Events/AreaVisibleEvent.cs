namespace Mirevo.Client.Battle;

/// <summary>The board of a player is shown, or no longer.</summary>
public struct AreaVisibleEvent
{
    public uint PlayerId;
    public bool IsVisible;
}
