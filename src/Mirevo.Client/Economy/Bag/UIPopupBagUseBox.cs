namespace Mirevo.Client.Economy;

[Pending]
public class UIPopupBagUseBox : PendingMenu<UIPopupBagUseBox>;
