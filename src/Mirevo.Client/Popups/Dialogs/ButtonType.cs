namespace Mirevo.Client.Popups;

/// <summary>How a dialog ended.</summary>
public enum ButtonType
{
    /// <summary>Without a choice.</summary>
    None = 0,
    Button1 = 1,
    Button2 = 2,
    Yes = 1,
    No = 2,
    Ok = 1,
    Cancel = 2,
}
