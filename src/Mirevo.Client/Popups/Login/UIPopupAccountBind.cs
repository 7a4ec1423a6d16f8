/*
 * Gives callers only PendingMenu's tip when they open it.
 */
namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupAccountBind : PendingMenu<UIPopupAccountBind>;
