namespace Mirevo.Client.Popups;

/// <summary>Ways to the players' communities.</summary>
[Pending]
public class UIPopupCommunity : PendingMenu<UIPopupCommunity>;
