namespace Mirevo.Client.Economy;

/// <summary>The tasks of a player's first days.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallNewPlayer")]
public class UIHallNewPlayer : NewPlayerPage;
