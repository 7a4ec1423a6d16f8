namespace Mirevo.Client.Popups;

/// <summary>Tells a player what an offence has cost.</summary>
public static class UIPopupPunishment
{
    [Pending]
    public static void DestroyInstance() { }
}
