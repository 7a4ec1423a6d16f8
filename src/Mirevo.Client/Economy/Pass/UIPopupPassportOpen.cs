/*
 * Declares a popup that adds only its Stay.Screen setting to PendingMenu.
 */
namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIPopupPassportOpen : PendingMenu<UIPopupPassportOpen>;
