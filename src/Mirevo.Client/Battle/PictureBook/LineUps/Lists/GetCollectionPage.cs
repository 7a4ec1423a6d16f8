/*
 * Gives the list page the marked line-ups, the signal that tells of their change and the request
 * that fetches them.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>What the player has marked.</summary>
public abstract class GetCollectionPage<T> : LineUpListPage<T> where T : GetCollectionPage<T>
{
    protected override IList LineUps => Advice.ListRecommendGetCollection;

    protected override Signal Changed => Advice.UpdateRecommendCollect;

    /// <summary>
    /// Only ids whose line-up isn't known yet are sent; if none is missing, the signal fires before
    /// this returns.
    /// </summary>
    protected override void Ask() => Advice.ReqRecommendGetCollection(Advice.ListRecommendCollect);
}

public class UIPicRecommendGetCollection : GetCollectionPage<UIPicRecommendGetCollection>;

public class UIPicBattleRecommendGetCollection : GetCollectionPage<UIPicBattleRecommendGetCollection>;
