/*
 * Points the shared list page at this week's best winners; loading, redrawing and switching lists
 * stay in the base, which calls these three members.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>The best winners of the week.</summary>
public abstract class WeekPage<T> : LineUpListPage<T> where T : WeekPage<T>
{
    protected override IList LineUps => Advice.ListRecommendWeek;

    protected override Signal Changed => Advice.UpdateRecommendWeek;

    protected override void Ask() => Advice.ReqRecommendWeek();
}

public class UIPicRecommendWeek : WeekPage<UIPicRecommendWeek>;

public class UIPicBattleRecommendWeek : WeekPage<UIPicBattleRecommendWeek>;
