namespace Mirevo.Client.Social;

[Pending]
public class UIPopupWorldInvite : PendingMenu<UIPopupWorldInvite>;
