namespace Mirevo.Client.Social;

[Pending]
public class UIPopupUserInfo : PendingMenu<UIPopupUserInfo>;
