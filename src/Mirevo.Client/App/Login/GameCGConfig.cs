namespace Mirevo.Client.App;

/// <summary>The films of the game.</summary>
public static class GameCGConfig
{
    /// <summary>The opening film.</summary>
    public const int GameCGType_GameCGStartUp = 2;
    public const int GameCGType_GameSeason = 6;

    /// <param name="bValid">Skips films that can't be played now.</param>
    public static VideoCGData? GetGameCGByType(int cgType, bool bValid) =>
        CfgDataMgr.GameCGDatas.Datas.FirstOrDefault(film => film.Cgtype == cgType && (!bValid || film.CGPlayable()));
}
