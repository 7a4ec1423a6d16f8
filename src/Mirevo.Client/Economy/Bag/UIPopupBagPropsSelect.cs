namespace Mirevo.Client.Economy;

[Pending]
public class UIPopupBagPropsSelect : PendingMenu<UIPopupBagPropsSelect>;
