namespace Mirevo.Client.Social;

/// <summary>Who hears each other in a voice room.</summary>
public enum NVoiceRoomType
{
    None = 0,
    Team = 1,

    /// <summary>All players of a match.</summary>
    All = 2,

    /// <summary>One side of a match.</summary>
    Camp = 3,
}
