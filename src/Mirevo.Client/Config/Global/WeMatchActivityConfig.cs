namespace Mirevo.Client.Config;

/// <summary>How the counter of all fights rises on the screen. Times in seconds.</summary>
public class WeMatchActivityConfig
{
    public float minDeltaTime = 1;
    public float maxDeltaTime = 2;
    public int minAddRound = 3;
    public int maxAddRound = 5;
}
