namespace Mirevo.Client.Social;

/// <summary>Offers to go on watching.</summary>
[Pending]
public class UIPopupSpectator : PendingMenu<UIPopupSpectator>;
