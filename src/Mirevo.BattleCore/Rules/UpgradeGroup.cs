namespace Mirevo.BattleCore;

/// <summary>Equal pieces that can become one of the next star together.</summary>
/// <param name="Id">Id that all of them have; the result's is one higher.</param>
/// <param name="Copies">How many a star-up takes.</param>
public readonly record struct UpgradeGroup(int Id, int[] Handles, int Copies)
{
    public bool CanUpgrade => Handles.Length >= Copies;
}
