namespace Mirevo.Client.Social;

[Pending]
public class UIChat : PendingMenu<UIChat>;
