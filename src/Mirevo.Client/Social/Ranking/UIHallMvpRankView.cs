/*
 * Describes the board of first places to its base class. Each mode it offers is counted on a
 * server board of its own, so changing the mode means asking for another RANKTYPE.
 */
namespace Mirevo.Client.Social;

/// <summary>Who was the first most often.</summary>
[ResourceConfig(resKey)]
public class UIHallMvpRankView : RankBoard
{
    public const string resKey = "UI/Templates/Hall/Ranking/UIHallMvpRankView";

    public override uint param => AttachTab.UIHallMvpRankView;

    protected override PVPMODE[] ModeList =>
        [PVPMODE.MirevoRank, PVPMODE.Mirevo, PVPMODE.NewPlayer, PVPMODE.TeamBattle, PVPMODE.TeamBattleRank];

    public static UIHallMvpRankView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallMvpRankView;

    /// <summary>
    /// Mirevo has no line of its own: it gets MvpMirevo from the last one, as does any mode not
    /// named here.
    /// </summary>
    protected override RANKTYPE TypeOf(PVPMODE mode) => mode switch
    {
        PVPMODE.MirevoRank => RANKTYPE.MvpMirevoRank,
        PVPMODE.NewPlayer => RANKTYPE.MvpNewPlayer,
        PVPMODE.Melee => RANKTYPE.MvpMelee,
        PVPMODE.TeamBattle => RANKTYPE.MvpTeamBattle,
        PVPMODE.TeamBattleRank => RANKTYPE.MvpTeamBattleRank,
        _ => RANKTYPE.MvpMirevo,
    };
}
