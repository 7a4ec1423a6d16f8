/*
 * Describes the score board to its base class: the tab that UIRanking opens it by, the two ranked
 * modes it offers, and the title key and server board that belong to each.
 */
namespace Mirevo.Client.Social;

/// <summary>Who has the highest score, alone or in pairs.</summary>
[ResourceConfig(resKey)]
public class UIHallCupRankView : RankBoard
{
    public const string resKey = "UI/Templates/Hall/Ranking/UIHallCupRankView";

    public override uint param => AttachTab.UIHallCupRankView;

    protected override PVPMODE[] ModeList => [PVPMODE.MirevoRank, PVPMODE.TeamBattleRank];

    public static UIHallCupRankView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallCupRankView;

    /// <summary>All of them are ranked.</summary>
    protected override string KeyOf(PVPMODE mode) => mode == PVPMODE.TeamBattleRank ? "Mode_Panel_2" : "Mode_Panel_1";

    /// <summary>
    /// Any mode other than TeamBattleRank falls back to the Mmr board.
    /// </summary>
    protected override RANKTYPE TypeOf(PVPMODE mode) => mode == PVPMODE.TeamBattleRank ? RANKTYPE.MmrTeamBattle : RANKTYPE.Mmr;
}
