namespace Mirevo.Client.Economy;

[Pending]
public class UIPopupPassportOpen : PendingMenu<UIPopupPassportOpen>;
