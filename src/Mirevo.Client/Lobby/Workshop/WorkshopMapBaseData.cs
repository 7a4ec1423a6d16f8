namespace Mirevo.Client.Lobby;

/// <summary>What lists show of a map.</summary>
[Pending]
public class WorkshopMapBaseData
{
    public string Name = "";
}
