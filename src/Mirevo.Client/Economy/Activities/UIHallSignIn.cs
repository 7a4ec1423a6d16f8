/*
 * Declares a menu marked Pending that adds nothing to PendingMenu.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIHallSignIn : PendingMenu<UIHallSignIn>;
