namespace Mirevo.Client.Social;

/// <summary>What a message is, and so which row shows it.</summary>
public enum MsgType
{
    Common = 0,
    Barrage = 1,

    /// <summary>Something has happened; nobody says it.</summary>
    System = 2,
    Expression = 3,

    /// <summary>Asks to join somebody.</summary>
    InviteItem = 4,

    /// <summary>A line-up.</summary>
    Recommend = 5,
    Guild = 6,
}
