namespace Mirevo.BattleCore;

/// <summary>One item of a player. The default value is an empty slot.</summary>
public readonly record struct Item(int Id, int Handle)
{
    public bool IsEmpty => Handle == 0;
}
