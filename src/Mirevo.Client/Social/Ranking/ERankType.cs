namespace Mirevo.Client.Social;

/// <summary>With whom the player is compared.</summary>
public enum ERankType
{
    World = 0,
    Friend = 1,

    /// <summary>Friends on the player's messenger.</summary>
    Halvex = 2,

    /// <summary>Country or province.</summary>
    Loca = 3,
}
