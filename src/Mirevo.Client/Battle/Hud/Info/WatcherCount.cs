namespace Mirevo.Client.Battle;

/// <summary>How many watch the match.</summary>
sealed class WatcherCount(UIBattleInfoPanel hud)
{
    /// <summary>Seconds between two questions.</summary>
    const float Interval = 5;

    uint _count;
    double _askedAt;

    public void Show(uint count)
    {
        _count = count;
        hud.Text_WatchCount.Content = Utility.ToCachedString((int)count);
    }

    public void Update()
    {
        hud.Rect_WatchPoint.SetActive(_count != 0 && !UIMarquee.IsShow);
        if (Time.Now - _askedAt < Interval)
            return;
        _askedAt = Time.Now;
        if (BattleState2.IsInstanceActive)
            BattleState2.Instance.FreshObservePlayerCount();
    }
}
