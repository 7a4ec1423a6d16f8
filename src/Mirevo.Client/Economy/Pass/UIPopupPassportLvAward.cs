/*
 * Declares a popup that adds nothing to PendingMenu.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIPopupPassportLvAward : PendingMenu<UIPopupPassportLvAward>;
