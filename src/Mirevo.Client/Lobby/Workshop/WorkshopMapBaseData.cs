namespace Mirevo.Client.Lobby;

/// <summary>Information about a map shown in lists.</summary>
[Pending]
public class WorkshopMapBaseData
{
    public string Name = "";
}
