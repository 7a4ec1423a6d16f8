namespace Mirevo.Client.Lobby;

/// <summary>The order of a search for maps.</summary>
public enum SortWayType
{
    None = 0,
    CreateTime = 1,
    UpdateTime = 2,
    Grade = 3,
}
