namespace Mirevo.Client.Battle;

/// <summary>An item that is about to appear on a board.</summary>
public struct ShowGroundItem
{
    public enum DropType
    {
        /// <summary>Hops where it lies.</summary>
        FROM_CREEP,

        /// <summary>Flies in from the edge of the board.</summary>
        FROM_PLAYER,

        /// <summary>Just lies there.</summary>
        GM,
    }

    public DropType type;
    public Vector3 pos;

    /// <summary>0 until it is known which item it is.</summary>
    public uint handle;
    public uint currentRound;

    /// <summary>Place of the drop in its round; -1 for any.</summary>
    public int dropIndex;
    public PlayerPresentation player;

    /// <summary>Seconds since it was asked for.</summary>
    public float waited;
}
