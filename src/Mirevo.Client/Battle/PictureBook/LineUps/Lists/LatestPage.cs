/*
 * Supplies the shared list page with what it needs for the latest winners: the list to show, the
 * signal that redraws it and the request sent on enabling.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>The latest winners.</summary>
public abstract class LatestPage<T> : LineUpListPage<T> where T : LatestPage<T>
{
    protected override IList LineUps => Advice.listRecommendLatest;

    protected override Signal Changed => Advice.UpdateRecommendLatest;

    protected override void Ask() => Advice.ReqRecommendLatest();
}

public class UIPicRecommendLatest : LatestPage<UIPicRecommendLatest>;

public class UIPicBattleRecommendLatest : LatestPage<UIPicBattleRecommendLatest>;
