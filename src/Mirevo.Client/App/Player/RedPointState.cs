namespace Mirevo.Client.App;

/// <summary>Whether something new has been seen.</summary>
public enum RedPointState
{
    None = 0,
    New = 1,
    Handled = 2,
}
