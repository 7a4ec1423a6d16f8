using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>Puts the best players onto the podium. Only exists while their page is shown.</summary>
/// <param name="places">Names of the places in <see cref="CityRoleCamera"/>, the winner's first.</param>
public class ResultFigures(UIAttach page, params string[] places)
{
    const string Cameras = "UIHallCombatSettlement";
    const int Known = 3;

    readonly List<CRoleObjectCombatSettlement> _figures = [];
    Routine? _placing;

    /// <summary>Asks what the players look like first, as their looks may have changed.</summary>
    public void Load(IReadOnlyList<CampData> rows)
    {
        CitySceneManager.Instance.DestoryAllPlayerModels(); // the lobby makes them again
        var request = new CSReqPlayerDetailInfo();
        foreach (var row in rows)
            if (row.Rank <= Known && !row.PlayerStat.IsRobot && !SelfPlayerInfo.IsSelf(row.PlayerStat.Id)
                && !request.Ids.Contains(row.PlayerStat.Id))
                request.Ids.Add(row.PlayerStat.Id);
        if (request.Ids.Count == 0)
        {
            Begin(rows);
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
            Begin(rows);
        }, quiet: true);
    }

    public void Release()
    {
        _placing?.Stop();
        foreach (var figure in _figures)
            figure.Dispose();
        _figures.Clear();
        foreach (var place in places)
            CityRoleCamera.Instance?.SetCameraStatByName(place, false);
    }

    void Begin(IReadOnlyList<CampData> rows)
    {
        Release();
        if (CityRoleCamera.Instance is { } cameras)
            _placing = page.StartRoutine(Place(Best(rows), cameras));
    }

    /// <summary>By place. While others play on, those of the best are still open; the player then stands there alone.</summary>
    List<CampData?> Best(IReadOnlyList<CampData> rows)
    {
        List<CampData?> best = [.. rows.Take(places.Length).Select(static row => row.HasPlace ? row : null)];
        return best.Exists(static row => row != null)
            ? best : [rows.FirstOrDefault(static row => SelfPlayerInfo.IsSelf(row.PlayerStat.Id))];
    }

    /// <summary>One after each picture, as a figure takes as long to build as all the rows.</summary>
    IEnumerator Place(List<CampData?> best, CityRoleCamera cameras)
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
}
