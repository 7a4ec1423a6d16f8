namespace Mirevo.Client.App;

/// <summary>Where players of one channel find help.</summary>
[Pending]
public class UIcbServiceTips : PendingMenu<UIcbServiceTips>;
