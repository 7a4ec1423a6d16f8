namespace Mirevo.Client.Economy;

/// <summary>Whether the player can collect an award of a level.</summary>
public enum eBPLvAwdsState
{
    Cannot = 0,
    CanGet = 1,
    Got = 2,
}
