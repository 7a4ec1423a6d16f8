namespace Mirevo.Client.Battle;

/// <summary>A panel is open in its place.</summary>
public class CheckExitActiveWindow : EqualData
{
    public bool IsActive;
    public string GroupId = "CenterArea";

    public override bool GetSetValue() => IsActive;

    public override bool GetCurValue() => UISwitchViewControl.HasInstance && UISwitchViewControl.Instance.CheckIsExitActiveView(GroupId);
}
