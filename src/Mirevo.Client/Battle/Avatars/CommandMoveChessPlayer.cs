namespace Mirevo.Client.Battle;

/// <summary>A wish to move an avatar.</summary>
public static class CommandMoveChessPlayer
{
    public enum EMoveType
    {
        /// <summary>Walks there.</summary>
        Move,
        /// <summary>Appears at its usual place.</summary>
        Flash,
        /// <summary>Goes to the board of the player whose number is x.</summary>
        SwitchArea,
    }
}
