namespace Mirevo.Client.Social;

[Pending]
public class UIHallSpectator : PendingMenu<UIHallSpectator>;
