namespace Mirevo.Client.Battle;

/// <summary>The list of items shows one.</summary>
public class ExitEquip : EqualData
{
    public bool IsExit;

    public override bool GetSetValue() => IsExit;

    public override bool GetCurValue() => GuideSight.FirstItem is not null;
}
