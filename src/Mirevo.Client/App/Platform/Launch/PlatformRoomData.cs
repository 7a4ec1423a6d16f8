namespace Mirevo.Client.App;

/// <summary>The team that a launch leads to.</summary>
public class PlatformRoomData
{
    public uint TeamId;
    /// <summary>This and the next are known only after joining.</summary>
    public int AiNumber;
    public int RoomMaxCount;
    /// <summary>Password for joining.</summary>
    public string Token = "";
    public bool CanCancelReady = true;
}
