namespace Mirevo.Client.Battle;

/// <summary>Kept for lessons that name it.</summary>
public class AuxiliaryDataActive : DateSet
{
    public bool IsOnIdentityAuxiliary = true, IsOnStarUpAuxiliary = true, IsOnChessAttributeAuxiliary = true;

    protected override void Apply() { }
}
