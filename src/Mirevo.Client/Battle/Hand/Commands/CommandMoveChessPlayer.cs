namespace Mirevo.Client.Battle;

public class CommandMoveChessPlayer
{
    /// <summary>How an avatar gets somewhere.</summary>
    public enum EMoveType
    {
        /// <summary>Walks.</summary>
        Move,
        /// <summary>Is back at its place at once.</summary>
        Flash,
        /// <summary>Goes to another player's board.</summary>
        SwitchArea,
    }
}
