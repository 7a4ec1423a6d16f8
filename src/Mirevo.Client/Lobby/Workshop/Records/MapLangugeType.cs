namespace Mirevo.Client.Lobby;

public enum MapLangugeType
{
    Default = 0,

    /// <summary>The map's texts are text keys.</summary>
    Key = 1,
}
