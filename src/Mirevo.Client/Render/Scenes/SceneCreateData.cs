namespace Mirevo.Client.Render;

/// <summary>The players a board is created for.</summary>
public class SceneCreateData
{
    public enum EState { Single = 0, Team = 1 }

    /// <summary>Place within the team of the player who is being watched.</summary>
    public int LockId;

    /// <summary>Place within the team of the board's owner.</summary>
    public int TeamPosId;

    public EState State;

    public bool IsLockArea => LockId == TeamPosId;
}
