/*
 * Binds the shared list page to the game's own line-ups: enabling the page calls Ask, and the
 * signal makes it redraw from the manager's official list.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>What the game recommends.</summary>
public abstract class OfficialPage<T> : LineUpListPage<T> where T : OfficialPage<T>
{
    protected override IList LineUps => Advice.ListRecommendOfficial;

    protected override Signal Changed => Advice.UpdateRecommendOfficial;

    protected override void Ask() => Advice.ReqRecommendOfficial();
}

public class UIPicRecommendOfficial : OfficialPage<UIPicRecommendOfficial>;

public class UIPicBattleRecommendOfficial : OfficialPage<UIPicBattleRecommendOfficial>;
