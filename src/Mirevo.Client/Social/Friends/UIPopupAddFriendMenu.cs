namespace Mirevo.Client.Social;

[Pending]
[Until(Stay.Screen)]
public class UIPopupAddFriendMenu : PendingMenu<UIPopupAddFriendMenu>;
