namespace Mirevo.Client.Social;

[Pending]
public class UIPopupAddFriendMenu : PendingMenu<UIPopupAddFriendMenu>;
