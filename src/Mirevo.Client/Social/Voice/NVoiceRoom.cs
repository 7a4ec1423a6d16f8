namespace Mirevo.Client.Social;

/// <summary>A voice room that the player is in, or enters.</summary>
/// <param name="Ask">Asks the server who else is there.</param>
sealed record NVoiceRoom(NVoiceRoomType Type, Action Ask)
{
    /// <summary>Empty while there is none.</summary>
    public string RoomName { get; set; } = "";

    public bool IsJoined { get; set; }

    /// <summary>Their numbers in the voice chat, by player.</summary>
    public Dictionary<string, uint> Members { get; } = [];

    /// <summary>As the host and the server name it.</summary>
    public int Bit => 1 << (int)Type;

    public void Clear()
    {
        (RoomName, IsJoined) = ("", false);
        Members.Clear();
    }
}
