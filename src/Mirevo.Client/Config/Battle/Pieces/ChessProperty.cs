namespace Mirevo.Client.Config;

/// <summary>By what pieces can be filtered.</summary>
public static class ChessProperty
{
    public const uint CHESS_QUALITY = 1;
    public const uint CHESS_RACE = 2;
    public const uint CHESS_PROFESSIONS = 3;
}
