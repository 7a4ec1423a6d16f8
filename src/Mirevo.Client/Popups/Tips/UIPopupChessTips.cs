namespace Mirevo.Client.Popups;

/// <summary>What a hero is and can do, beside its picture.</summary>
public static class UIPopupChessTips
{
    [Pending]
    public static void DestroyInstance() { }
}
