namespace Mirevo.Client.Battle;

/// <summary>Carries what the battle core and its server tell each other, and the moves of the avatars.</summary>
public interface IFrameProcessor : IDataProcessor, IDisposable
{
    /// <summary>Once per frame.</summary>
    void Update();

    /// <summary>Sends the own avatar to the board of another player.</summary>
    void VisitPlayer(int destPlayerIndex);

    /// <summary>Moves the own avatar on its board.</summary>
    /// <param name="type">0 walks, 1 appears there, 2 goes to the board of the player whose number is x.</param>
    void MoveChessPlayer(Vector2 targetPosition, uint type);
}
