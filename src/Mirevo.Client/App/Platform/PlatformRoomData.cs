namespace Mirevo.Client.App;

/// <summary>The team that a launch leads to.</summary>
public class PlatformRoomData
{
    public uint TeamId;
    /// <summary>Computer players and places; known after joining.</summary>
    public int AiNumber;
    public int RoomMaxCount;
    /// <summary>Lets the player in.</summary>
    public string Token = "";
    public bool CanCancelReady = true;
}
