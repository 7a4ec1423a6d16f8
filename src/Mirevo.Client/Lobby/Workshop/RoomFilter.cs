/*
 * Tests a room against a set of choices, of which zero means no restriction, so a default filter
 * passes any room with a map.
 */
namespace Mirevo.Client.Lobby;

public enum RoomPlayersType { All = 0, Under = 1 }

public enum RoomPasswordType { All = 0, HasPassword = 1, NoPasspord = 2 }

public enum RoomRewardType { All = 0, JustReward = 1, NotReward = 2 }

/// <summary>Which rooms of a map somebody wants to see.</summary>
/// <param name="SubModeId">A variant of the map; 0 for all.</param>
public sealed record RoomFilter(RoomPlayersType Players = 0, RoomPasswordType Password = 0, RoomRewardType Reward = 0, int SubModeId = 0)
{
    /// <summary>
    /// A room without a map fails whatever is chosen. HasPassword compares HasPwd with true and
    /// NoPasspord with false; rewards work alike. Under fails a room with 4 of 4 players.
    /// </summary>
    public bool Passes(TeamBaseInfo room) =>
        room.WSSetting is { MapId: not 0 } map
        && (Players == RoomPlayersType.All || room.CompetotperNum < room.CompetotperTotalNum)
        && (Password == RoomPasswordType.All || room.HasPwd == (Password == RoomPasswordType.HasPassword))
        && (Reward == RoomRewardType.All || room.Bounty != null == (Reward == RoomRewardType.JustReward))
        && (SubModeId == 0 || map.SubMapId == SubModeId);
}
