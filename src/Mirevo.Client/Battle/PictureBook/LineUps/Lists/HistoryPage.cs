/*
 * Fills the shared line-up list with the player's own match history: it names the list, the signal
 * that announces it, and the request, which passes the player's user id.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>What the player has ended matches with.</summary>
public abstract class HistoryPage<T> : LineUpListPage<T> where T : HistoryPage<T>
{
    protected override IList LineUps => Advice.ListRecommendHistory;

    protected override Signal Changed => Advice.UpdateRecommendHistory;

    protected override void Ask() => Advice.ReqRecommendHistory(SelfPlayerInfo.UserId, "", 10);
}

public class UIPicRecommendHistory : HistoryPage<UIPicRecommendHistory>;

public class UIPicBattleRecommendHistory : HistoryPage<UIPicBattleRecommendHistory>;
