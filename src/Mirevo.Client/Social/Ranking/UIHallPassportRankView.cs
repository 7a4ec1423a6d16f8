/*
 * Describes the pass board to its base class; UIRanking puts it in the menu only when opened with
 * this tab.
 */
namespace Mirevo.Client.Social;

/// <summary>Who is farthest in the running pass.</summary>
[ResourceConfig(resKey)]
public class UIHallPassportRankView : RankBoard
{
    public const string resKey = "UI/Templates/Hall/Ranking/UIHallPassportRankView";

    public override uint param => AttachTab.UIHallPassportRankView;

    public static UIHallPassportRankView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallPassportRankView;

    /// <summary>
    /// One ranking by stars serves for whatever mode is passed.
    /// </summary>
    protected override RANKTYPE TypeOf(PVPMODE mode) => RANKTYPE.BattleStar;
}
