/*
 * Inherits OpenUI and ShowUI from PendingMenu, which merely show a tip.
 */
namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupFeedback : PendingMenu<UIPopupFeedback>;
