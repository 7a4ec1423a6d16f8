namespace Mirevo.Client.Battle;

/// <summary>Whether anything can be pressed.</summary>
public class InputAllSet : InputSet
{
    protected override void Switch(InputListenerManager input) => UISystem.Instance.EventSystem_.Enabled = input.IsOpenAllInput = IsActive;
}
