namespace Mirevo.Client.App;

/// <summary>The window that asks for places to share to. Both get the same ones.</summary>
public enum eShareType
{
    PlayerInfo = 0,
    Battle = 1,
}
