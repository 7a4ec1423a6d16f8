/*
 * Opens no window; PendingMenu's OpenUI and ShowUI only show a tip.
 */
namespace Mirevo.Client.Popups;

[Pending]
public class UIPopupChangeRoleVoice : PendingMenu<UIPopupChangeRoleVoice>;
