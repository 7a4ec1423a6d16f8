namespace Mirevo.Client.Lobby;

/// <summary>The cameras that see the lobby's scene.</summary>
[ResourceConfig("UI/Templates/Common/CityRoleCamera"), AutoCreateSingleton]
public class CityRoleCamera : TemplateSingleton<CityRoleCamera>;
