using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>Puts the best players onto the podium. Only exists while their page is shown.</summary>
/// <param name="steps">Have no numbers: there the player's side waits while all of the best play on.</param>
public class ResultFigures(UIAttach page, ResultFigures.Stage podium, ResultFigures.Stage? steps = null)
{
    const string Cameras = "UIHallCombatSettlement";
    const int Known = 3;

    readonly List<CRoleObjectCombatSettlement> _figures = [];
    Stage? _stage;
    Routine? _placing;

    /// <summary>Asks what the players look like first, as their looks may have changed.</summary>
    public void Load(IReadOnlyList<CampData> rows)
    {
        Release();
        var (stage, best) = Choose(rows);
        CitySceneManager.Instance.DestoryAllPlayerModels(); // the lobby makes them again
        CitySceneManager.Instance.CreatHallScene(stage.Scene);
        var request = new CSReqPlayerDetailInfo();
        foreach (var row in rows)
            if (row.Rank <= Known && !row.PlayerStat.IsRobot && !SelfPlayerInfo.IsSelf(row.PlayerStat.Id)
                && !request.Ids.Contains(row.PlayerStat.Id))
                request.Ids.Add(row.PlayerStat.Id);
        if (request.Ids.Count == 0)
        {
            Begin(stage, best);
            return;
        }
        Hall.Ask(request, ended: msg =>
        {
            if (page.IsDestroyed || !page.IsShow)
                return;
            foreach (var info in msg?.Rsp.PlayerDetailInfo?.Infos ?? [])
                if (info is { BaseInfo: not null, Stat: not null }
                    && PlayerInfoManager.Instance.GetPlayerInfo(info.BaseInfo.Id) is { } player)
                {
                    player.FillBaseInfo(info.BaseInfo);
                    player.FillStat(info.Stat);
                }
            Begin(stage, best);
        }, quiet: true);
    }

    public void Release()
    {
        _placing?.Stop();
        foreach (var figure in _figures)
            figure.Dispose();
        _figures.Clear();
        foreach (var place in _stage?.Places ?? [])
            CityRoleCamera.Instance?.SetCameraStatByName(place, false);
    }

    void Begin(Stage stage, List<CampData?> best)
    {
        Release();
        _stage = stage;
        if (CityRoleCamera.Instance is { } cameras)
            _placing = page.StartRoutine(Place(best, stage.Places, cameras));
    }

    /// <summary>By place. While others play on, those of the best are still open.</summary>
    (Stage, List<CampData?>) Choose(IReadOnlyList<CampData> rows)
    {
        List<CampData?> best = [.. rows.Take(podium.Places.Length).Select(static row => row.HasPlace ? row : null)];
        if (best.Exists(static row => row != null)
            || rows.FirstOrDefault(static row => SelfPlayerInfo.IsSelf(row.PlayerStat.Id)) is not { } own)
            return (podium, best);
        var stage = steps ?? podium;
        return (stage, [.. rows.Where(row => row.Camp == own.Camp).Take(stage.Places.Length)]);
    }

    /// <summary>One after each picture, as a figure takes as long to build as all the rows.</summary>
    IEnumerator Place(List<CampData?> best, string[] places, CityRoleCamera cameras)
    {
        cameras.SetCameraStatByName(Cameras, true);
        for (var i = 0; i < best.Count; i++)
        {
            if (best[i] is not { PlayerStat: var player } row)
                continue;
            yield return Wait.EndOfFrame;
            cameras.SetCameraStatByName(places[i], true);
            _figures.Add(new CRoleObjectCombatSettlement(LooksOf(player), row.IsFirstWin, row is { IsWon: true, IsFinish: true },
                cameras.GetCameraTransform(places[i]), player.UsrName, isLose: row is { NewPlayerMode: true, IsWon: false }));
        }
    }

    /// <summary>The records of computer players don't say what they look like.</summary>
    static PlayerInfo LooksOf(CSDTPvpPlayerStat player)
    {
        if (!player.IsRobot && PlayerInfoManager.Instance.GetPlayerInfo(player.Id) is { ChessPlayer: not null } known)
            return known;
        var stranger = PlayerInfoManager.Instance.NewPlayerInfo(player.Id);
        stranger.UserName = player.UsrName;
        stranger.FillStat(new CSDTStat { CurChessPlr = new CSDTChessPlayer { Id = player.ChessPlayer } });
        return stranger;
    }

    /// <param name="Scene">Its key.</param>
    /// <param name="Places">Their names in <see cref="CityRoleCamera"/>, the best first.</param>
    public record Stage(string Scene, params string[] Places);
}
