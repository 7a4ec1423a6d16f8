/*
 * Carries a player and a lock flag as data; applying it changes nothing.
 */
namespace Mirevo.Client.Battle;

/// <inheritdoc cref="AuxiliaryDataActive"/>
public class SetLockShop : InstantSet
{
    public uint PlayerId = 1;
    public bool Lock;

    protected override void Apply() { }
}
