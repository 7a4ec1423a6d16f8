namespace Mirevo.Client.Social;

/// <summary>Offers to continue watching a match.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupSpectator : PendingMenu<UIPopupSpectator>;
