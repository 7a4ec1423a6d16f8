namespace Mirevo.Client.Config;

/// <summary>Animation of the counter of all matches. Times in seconds.</summary>
public class WeMatchActivityConfig
{
    public float minDeltaTime = 1;
    public float maxDeltaTime = 2;
    public int minAddRound = 3;
    public int maxAddRound = 5;

    public float GetDeltaTime() => Rand.Shared.Range(minDeltaTime, maxDeltaTime);

    /// <summary>Both bounds are possible.</summary>
    public int GetAddRound() => Rand.Shared.Range(minAddRound, maxAddRound + 1);
}
