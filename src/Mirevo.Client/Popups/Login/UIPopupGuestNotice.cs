namespace Mirevo.Client.Popups;

/// <summary>Tells guests what they miss, and offers the other ways to log in.</summary>
[Pending]
public class UIPopupGuestNotice : PendingMenu<UIPopupGuestNotice>;
