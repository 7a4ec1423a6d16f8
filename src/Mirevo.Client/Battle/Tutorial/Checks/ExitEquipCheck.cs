namespace Mirevo.Client.Battle;

/// <summary>The list of items shows one.</summary>
public class ExitEquipCheck : StateCheck
{
    public override bool IsMet => GuideSight.FirstItem is not null;
}
