/*
 * Picks which of the target's shares scales a hit; Pure uses none.
 */
namespace Mirevo.BattleCore;

public enum DamageType : byte
{
    Physical = 1,
    Magic = 2,
    Pure = 3,
}
