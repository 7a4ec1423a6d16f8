namespace Mirevo.Client.App;

/// <summary>State of a red dot that marks something new.</summary>
public enum RedPointState
{
    None = 0,
    New = 1,
    Handled = 2,
}
