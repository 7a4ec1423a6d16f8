/*
 * Carries DecHp as data only; applying it changes nothing.
 */
namespace Mirevo.Client.Battle;

/// <inheritdoc cref="AuxiliaryDataActive"/>
public class MetaChessmanUnitSet : DateSet
{
    public uint DecHp = 1;

    protected override void Apply() { }
}
