namespace Mirevo.Client.Economy;

[Pending]
public class UIPopupBagSellSelect : PendingMenu<UIPopupBagSellSelect>;
