namespace Mirevo.Client.Lobby;

/// <summary>What floats over the figures of the lobby.</summary>
[ResourceConfig("UI/Templates/Hall/UIHead/UIHead"), AutoCreateSingleton]
public class UIHead : UIMenu<UIHead>;
