namespace Mirevo.Client.Economy;

/// <summary>The tasks of the first days after a return.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowNewPlayer")]
public class UIHallBackflowNewPlayer : NewPlayerPage;
