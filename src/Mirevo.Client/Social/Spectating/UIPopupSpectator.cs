namespace Mirevo.Client.Social;

/// <summary>Offers to continue watching a match.</summary>
[Pending]
public class UIPopupSpectator : PendingMenu<UIPopupSpectator>;
