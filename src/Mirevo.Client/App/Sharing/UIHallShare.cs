/*
 * Adds nothing of its own to the PendingMenu it derives from.
 */
namespace Mirevo.Client.App;

[Pending]
public class UIHallShare : PendingMenu<UIHallShare>;
