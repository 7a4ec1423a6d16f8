namespace Mirevo.Client.Battle;

/// <summary>Whether anything can be dragged.</summary>
public class InputDragSet : InputSet
{
    protected override void Switch(InputListenerManager input) => input.IsOpenDrag = IsActive;
}
