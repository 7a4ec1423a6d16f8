namespace Mirevo.Client.Battle;

/// <summary>A piece was combined in this match.</summary>
public class AssemblyCardRecord : EqualData
{
    public bool IsExit;

    public override bool GetSetValue() => IsExit;

    public override bool GetCurValue() => UIBattleInfoPanel.Instance is { IsExitAssemblyRecord: true };
}
