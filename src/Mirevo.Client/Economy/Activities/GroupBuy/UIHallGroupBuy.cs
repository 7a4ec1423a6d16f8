namespace Mirevo.Client.Economy;

/// <summary>The packages side by side. The number of buyers goes on while the player looks.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallGroupBuy")]
public class UIHallGroupBuy : EventPage<CGroupBuy>
{
    const string AskKey = "ReqGroupBuyActRecord";
    const float AskInterval = 10_000;

    public GroupPackCard Card;
    public Node Cards;

    readonly List<GroupPackCard> _cards = [];

    protected override void HookUpdate()
    {
        if (Activity is { } activity && Util.OperateCD.IsOperate(AskKey, AskInterval))
            activity.ReqActRecord();
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        When(PayManager.Instance.OnPaySuccess, () => Activity?.ReqActRecord());
    }

    protected override void Show(CGroupBuy activity) =>
        _cards.ShowFor(activity.ListTaskGroupBuy, Card, Cards, (card, pack) => card.Show(activity, pack));
}
