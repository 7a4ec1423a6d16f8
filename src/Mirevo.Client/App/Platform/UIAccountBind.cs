namespace Mirevo.Client.App;

/// <summary>The accounts that the player has linked.</summary>
[Pending]
public class UIAccountBind : PendingMenu<UIAccountBind>;
