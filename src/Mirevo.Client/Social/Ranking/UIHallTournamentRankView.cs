/*
 * Describes the tournament board to its base class; UIRanking puts it in the menu only when opened
 * with this tab.
 */
namespace Mirevo.Client.Social;

/// <summary>Who has won the most points in tournaments.</summary>
[ResourceConfig(resKey)]
public class UIHallTournamentRankView : RankBoard
{
    public const string resKey = "UI/Templates/Hall/Ranking/UIHallTournamentRankView";

    public override uint param => AttachTab.UIHallTournamentRankView;

    public static UIHallTournamentRankView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallTournamentRankView;

    /// <summary>
    /// For this type RankDataMgr also has friends' tournament data updated before it sorts them.
    /// </summary>
    protected override RANKTYPE TypeOf(PVPMODE mode) => RANKTYPE.Tournament;
}
