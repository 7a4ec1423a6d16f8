namespace Mirevo.Client.Social;

[Pending]
public class UIRanking : PendingMenu<UIRanking>;
