namespace Mirevo.Client.UI;

/// <summary>The button that closed a dialog.</summary>
public enum ButtonType
{
    /// <summary>Closed without pressing a button.</summary>
    None = 0,
    Button1 = 1,
    Button2 = 2,
    Yes = 1,
    No = 2,
    Ok = 1,
    Cancel = 2,
}
