namespace Mirevo.Client.Battle;

/// <summary>A ghost of this piece, and the player who sees it.</summary>
public struct ChessForecastData : IStateBuffer
{
    public int currentEnemy;
    public Entity forecastEntity;
}
