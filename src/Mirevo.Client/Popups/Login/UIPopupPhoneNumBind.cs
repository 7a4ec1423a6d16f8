namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupPhoneNumBind : PendingMenu<UIPopupPhoneNumBind>;
