/*
 * Answers OpenUI and ShowUI with PendingMenu's tip, without opening a window.
 */
namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupChangeLanguage : PendingMenu<UIPopupChangeLanguage>;
