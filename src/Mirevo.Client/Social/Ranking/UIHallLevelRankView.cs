/*
 * Describes the level board to its base class by its tab and its kind of ranking.
 */
namespace Mirevo.Client.Social;

/// <summary>Who has the highest level.</summary>
[ResourceConfig(resKey)]
public class UIHallLevelRankView : RankBoard
{
    public const string resKey = "UI/Templates/Hall/Ranking/UIHallLevelRankView";

    public override uint param => AttachTab.UIHallLevelRankView;

    public static UIHallLevelRankView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallLevelRankView;

    /// <summary>
    /// The mode is ignored: a player's level is the same in all of them.
    /// </summary>
    protected override RANKTYPE TypeOf(PVPMODE mode) => RANKTYPE.PlayerLevel;
}
