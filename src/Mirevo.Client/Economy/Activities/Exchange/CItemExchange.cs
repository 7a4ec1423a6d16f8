/*
 * Offers trades of collected goods for awards within one activity group. InitConfig builds the
 * list of offers from the table, Take then writes the player's counts into it, and ReqItemExchange
 * sends a trade to the server and hands out the result. Pages and cards read the same
 * ExchangeTaskInfo objects, so a changed count shows at their next redraw. Take looks offers up by
 * id and therefore needs the list to be filled first.
 */
namespace Mirevo.Client.Economy;

/// <summary>Gives something for what players have collected.</summary>
public class CItemExchange : CActivity
{
    readonly PbResListHolder<ItemExchangeInfo, ItemExchangeItem> _collectItemActivityDatas = new("Config/resbin/itemexchinfo.bin");

    public readonly List<ExchangeTaskInfo> ListTaskItemExchange = [];

    public override int ATType => ActivityType.ItemExchange;
    public override uint AttachType => Ref is { UIStylePhone: not 0 and var page } ? page : AttachTab.UIHallItemExchange;
    protected override Reminder Reminds => Reminder.Daily;
    protected override string Phases => "Activity_CollectItems";
    protected override int TimeParts => int.MaxValue;

    /// <summary>What is collected for it.</summary>
    public IEnumerable<uint> Collected =>
        (Ref?.ShowParam ?? "").Split(',').Select(static id => uint.TryParse(id, out var number) ? number : 0).Where(static id => id != 0);

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityCollectItem);

    public override bool InitConfig()
    {
        // Emptied first, so that another call doesn't double the offers. The new objects start at
        // 0 exchanges until Take fills them in.
        ListTaskItemExchange.Clear();
        ListTaskItemExchange.AddRange(_collectItemActivityDatas.Datas.Where(row => row.GroupId == GroupId)
            .Select(static row => new ExchangeTaskInfo(row)));
        return ListTaskItemExchange.Count > 0;
    }

    public override bool OpenUI() => Kind == ActivityKind.BACKFLOW ? IsOpen : ShowATTime;

    public override bool CheckRedPoint() => IsUnseen || ListTaskItemExchange.Exists(static each => each.CanExchange());

    public ExchangeTaskInfo? GetExchangeTask(uint taskId) => ListTaskItemExchange.Find(each => each.Id == taskId);

    public void ReqItemExchange(uint exchId) => Hall.Ask<CSRspGetActivityAward>(new CSReqActItemExch { ExchId = exchId }, trade =>
    {
        // The client counts the trade and has it kept only if Hall.IsKnown is false; otherwise the
        // count here waits for the next Take.
        if (!Hall.IsKnown)
        {
            if (GetExchangeTask(exchId) is { } done)
                done.ExchangedTime++;
            ActivityManager.Instance.KeepExchanged(GroupId, exchId);
        }
        AwardConsumeHandler.Consume(trade.Consumes);
        Give(trade.Awards);
        UIPopupTips.ShowLocalized("Activity_CollectItems_Tips_1");
        ActivityManager.Instance.UpdateDataChgDlg();
    }, once: true);

    protected override void Take(CSDTActivityGroup own)
    {
        // Without a record all counts stay as they are, and ids that match no offer are skipped.
        foreach (var (id, count) in own.Record?.Process ?? [])
            if (GetExchangeTask(id) is { } done)
                done.ExchangedTime = (int)count;
        state = State.Open;
    }

    protected override IEnumerable<Award> Sources => ListTaskItemExchange.SelectMany(static each => each.Awards);
}
