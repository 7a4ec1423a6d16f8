namespace Mirevo.Client.Battle;

/// <inheritdoc cref="AuxiliaryDataActive"/>
public class AuxiliaryDataSet : DateSet
{
    public int Id;

    protected override void Apply() { }
}
