namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    /// <summary>Seconds between two questions.</summary>
    const float WatchersInterval = 5;

    /// <summary>Only there for who watches.</summary>
    public Node Rect_WatchButtons;

    /// <summary>There is somebody who watches the match.</summary>
    public Node Rect_WatchPoint;
    public Text Text_WatchCount;

    uint _curObserveCount;
    float _curTime;

    public void OnFreshObservePlayerCount(uint observeCount)
    {
        _curObserveCount = observeCount;
        Text_WatchCount.Content = Utility.ToCachedString((int)observeCount);
    }

    void FreshWatchers()
    {
        Rect_WatchPoint.SetActive(_curObserveCount != 0 && !UIMarquee.IsShow);
        if (Time.Now - _curTime < WatchersInterval)
            return;
        _curTime = Time.Now;
        if (BattleState2.IsInstanceActive)
            BattleState2.Instance.FreshObservePlayerCount();
    }
}
