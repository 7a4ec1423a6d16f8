/*
 * Writes IsActive to the input manager's double-click switch, which Restore in the base turns on
 * again.
 */
namespace Mirevo.Client.Battle;

/// <summary>Whether double clicks count.</summary>
public class InputDoubleSet : InputSet
{
    protected override void Switch(InputListenerManager input) => input.IsOpenDouble = IsActive;
}
