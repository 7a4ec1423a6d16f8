namespace Mirevo.Client.App;

/// <summary>Offers to bind a player of the publisher's platform.</summary>
[Pending]
public class UILoginBindCreat : PendingMenu<UILoginBindCreat>;
