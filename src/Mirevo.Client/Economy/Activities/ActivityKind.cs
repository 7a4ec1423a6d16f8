namespace Mirevo.Client.Economy;

/// <summary>Windows that have a page for an activity. The others have none.</summary>
public static class ActivityKind
{
    /// <summary><see cref="UIHallActivity"/></summary>
    public const int WELFARE = 1;
    public const int LIMIT = 2;
    public const int SELECT = 3;

    /// <summary><see cref="UIHallActivityBackflow"/></summary>
    public const int BACKFLOW = 4;
    public const int COMMON = 10;
    public const int OPERATE = 11;
    public const int SINGLE = 12;
    public const int INVISiBLE = 13;
    public const int FESTIVAL = 14;
    public const int GROUP = 15;
    public const int CrVVip = 16;
}
