namespace Mirevo.Client.Battle;

/// <summary>Whether holding a button down counts.</summary>
public class InputLongPressSet : InputSet
{
    protected override void Switch(InputListenerManager input) => input.IsOpenLongPress = IsActive;
}
