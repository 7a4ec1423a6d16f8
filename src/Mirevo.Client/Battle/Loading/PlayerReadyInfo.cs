namespace Mirevo.Client.Battle;

/// <summary>Somebody on the loading screen.</summary>
public class PlayerReadyInfo
{
    public required Battle2PlayerData Data;

    public bool Ready;
}
