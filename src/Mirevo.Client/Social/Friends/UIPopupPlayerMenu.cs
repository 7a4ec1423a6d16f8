namespace Mirevo.Client.Social;

/// <summary>What can be done with another player.</summary>
[Pending]
public class UIPopupPlayerMenu : PendingMenu<UIPopupPlayerMenu>;
