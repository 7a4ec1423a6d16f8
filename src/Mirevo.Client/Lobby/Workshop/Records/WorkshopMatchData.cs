namespace Mirevo.Client.Lobby;

/// <summary>The map and variant that a window is about.</summary>
public class WorkshopMatchData
{
    public int MapId;
    public int SubModeInfoId;
}
