namespace Mirevo.Client.Social;

[Pending]
public class UIEmail : PendingMenu<UIEmail>;
