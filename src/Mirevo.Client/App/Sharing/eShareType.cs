namespace Mirevo.Client.App;

/// <summary>Who asks where something can be shared to. The answer is the same.</summary>
public enum eShareType
{
    PlayerInfo = 0,
    Battle = 1,
}
