namespace Mirevo.Client.Economy;

/// <summary>The end of one season and the beginning of the next, as the lobby shows them.</summary>
public class CloneRankSeason
{
    /// <summary>Numbers of both seasons, 0 for none, and what the old one gave.</summary>
    public CSRspRankSeasonEval? rankSeasonEval;

    /// <summary>Tiers before and after the change.</summary>
    public SeasonCups Solo = new(), Team = new();

    /// <summary>The kind of match with the better rank in the old season.</summary>
    public PVPMODE oldMaxCupMode => Solo.Best?.Cup < Team.Best?.Cup ? PVPMODE.TeamBattleRank : PVPMODE.MirevoRank;

    /// <summary>The server has ended a season. From now on the player has the new one's scores.</summary>
    public static CloneRankSeason CreatRankSeason(CSRspRankSeasonEval change)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        (player.MMR, player.TMMR, player.season.CurRankSeason) = (change.NewInitMMR, change.NewInitTMMR, change.NewIndex);
        return new()
        {
            rankSeasonEval = change,
            Solo = new(CupOf(change.OldMaxMMR), CupOf(change.OldMMR), CupOf(change.NewInitMMR)),
            Team = new(CupOf(change.OldMaxTMMR), CupOf(change.OldTMMR), CupOf(change.NewInitTMMR)),
        };
    }

    /// <summary>A season begins after a pause. The scores stay.</summary>
    public static CloneRankSeason CreatSeasonStart(uint season)
    {
        SelfPlayerInfo.PlayerInfo.season.CurRankSeason = season;
        return Between(0, season, null, null);
    }

    /// <summary>A change that the player hasn't seen before the last logout.</summary>
    public static CloneRankSeason CreatSeasonStartByIO(uint oldIndex, uint newIndex, uint oldCup, uint oldTCup) =>
        Between(oldIndex, newIndex, CupDataMgr.Instance.GetCupDataByCupID(oldCup), CupDataMgr.Instance.GetCupDataByCupID(oldTCup));

    public SeasonCups CupsOf(PVPMODE mode) => mode == PVPMODE.TeamBattleRank ? Team : Solo;

    static CloneRankSeason Between(uint old, uint next, CupData? solo, CupData? team)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        return new()
        {
            rankSeasonEval = new() { OldIndex = old, NewIndex = next },
            Solo = new(solo, solo, CupOf(player.MMR)), Team = new(team, team, CupOf(player.TMMR)),
        };
    }

    static CupData? CupOf(uint score) => CupDataMgr.Instance.GetCupDataByScore(score);
}
