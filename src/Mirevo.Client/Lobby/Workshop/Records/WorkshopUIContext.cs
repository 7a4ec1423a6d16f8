namespace Mirevo.Client.Lobby;

public class WorkshopUIContext
{
    public int ShowDetailsMapId;

    /// <summary>The room to choose a map for; null when choosing one to play.</summary>
    public TeamOPSetting? Setting;
}
