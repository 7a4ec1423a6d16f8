/*
 * Sells packages whose gifts grow with the number of buyers among all players. InitConfig pairs
 * table rows with the channel's packages, and Read fills the resulting GrouponTaskInfo objects in
 * place, both from Take and from the answer to ReqActRecord. The two Collect methods claim a paid
 * package or a step's gift, and both go through Ask. Views read the same objects and learn of
 * changes through UpdateDataChgDlg.
 */
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

/// <summary>Packages for real money. The more players buy one, the more everybody gets who has it.</summary>
public class CGroupBuy : CActivity
{
    /// <summary>Fewer make no offer.</summary>
    const int Packs = 3;

    readonly PbResListHolder<GroupPayInfo, GroupPayItem> _table = new("Config/resbin/actGroupBuyInfo.bin");

    /// <summary>Those that this channel sells.</summary>
    public IReadOnlyList<GrouponTaskInfo> ListTaskGroupBuy { get; private set; } = [];

    public override int ATType => ActivityType.GroupBuy;
    public override uint AttachType => AttachTab.UIHallGroupBuy;
    protected override string Phases => "Activity_Groupon";
    protected override int TimeParts => 2;

    public override bool IsShow => OpenUI() && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchGroupbuy, bShowTips: false);

    protected override IEnumerable<Award> Sources => ListTaskGroupBuy.SelectMany(static pack => pack.Package.Awards);

    public override bool InitCustom() => PayManager.PayOpened && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityGroupOn);

    public override bool InitConfig()
    {
        // A row and a package belong together if the package's PrivatePara equals the row's Type.
        // Rows without a package are dropped and the others keep the order of the table, which is
        // also the order of the tabs.
        var packages = ShopMgr.Instance.GetChargeDatas((CHANELTYPE)PlatformBridge.Instance.GetPayChannelId(), CHARGETYPE.ChargeGroupbuy);
        ListTaskGroupBuy =
            [.. from row in _table.Datas let package = packages.Find(package => package.PrivatePara == row.Type) where package != null
                               select new GrouponTaskInfo(row, package)];
        return ListTaskGroupBuy.Count >= Packs;
    }

    public override bool OpenUI() => ShowATTime;

    public override bool CheckRedPoint() => ListTaskGroupBuy.Any(static pack => pack.CanGet || pack.HasProgressAwardCanGot);

    /// <summary>How many all players have bought.</summary>
    public void ReqActRecord() => Hall.Ask(new CSReqGetActRecord { GroupId = GroupId }, (CSRspGetActRecord answer) =>
    {
        Read(answer.Record);
        ActivityManager.Instance.UpdateDataChgDlg();
    }, quiet: true);

    /// <summary>Takes a package that was paid.</summary>
    public void Collect(GrouponTaskInfo pack) => Ask(new() { AwardId = pack.Package.Id }, () => pack.SelfGotNumber++);

    /// <summary>Takes what the number of buyers has brought.</summary>
    public void Collect(GrouponTaskInfo pack, int step)
    {
        // Gifts are only for buyers of this package, so anyone else gets a tip and nothing is
        // sent. The step counts from 0, as in Steps.
        if (pack.SelfBoughtNumber < 1)
            UIPopupTips.ShowLocalized("Activity_Groupon_Tips_1");
        else
            Ask(new() { AwardType = pack.Type, AwardId = (uint)step }, () => pack.Steps[step].IsGot = true);
    }

    protected override void Take(CSDTActivityGroup own) => Read(own.Record);

    void Ask(CSDTActGrpBuyAward wanted, Action collected) =>
        Hall.Ask(new CSReqGetActivityAward { GroupId = GroupId, GrpBuy = wanted }, (CSRspGetActivityAward gift) =>
        {
            // SelfGotNumber or IsGot changes here only if Hall.IsKnown is false; otherwise they
            // wait for the next record. The awards are given in both cases.
            if (!Hall.IsKnown)
                collected();
            Give(gift.Awards);
            ActivityManager.Instance.UpdateDataChgDlg();
        }, once: true);

    /// <summary>Whoever has bought on several channels has several packages of a kind.</summary>
    static int CountOf(IEnumerable<KeyValuePair<uint, uint>> packages, GrouponTaskInfo pack) =>
        packages.Where(package => ShopMgr.Instance.GetChargeDataById(package.Key)?.PrivatePara == pack.Type)
            .Sum(static package => (int)package.Value);

    /// <summary>
    /// Without a record the old numbers stay. CountOf adds up packages by type: if ids 11 and 12
    /// both have type 5 and were bought once and twice, SelfBoughtNumber for type 5 is 3.
    /// </summary>
    void Read(CSDTActivityRecord? record)
    {
        if (record == null)
            return;
        var json = record.Read();
        foreach (var pack in ListTaskGroupBuy)
        {
            (pack.SelfBoughtNumber, pack.SelfGotNumber) = (CountOf(record.Process, pack), CountOf(record.Reward, pack));
            // The record's own Process counts this player's purchases by package id, while the
            // Process in its JSON counts everybody's by type. A type that is missing there gives
            // 0.
            pack.GrouponNumber = (int)((json?["Process"] as JsonObject)?.Number($"{pack.Type}") ?? 0);
            // Keys are step numbers from 0, so a 1 under "0" marks the first gift as collected. If
            // the type has no Rewards, the marks stay as they are.
            if (((json?["Reward"] as JsonObject)?[$"{pack.Type}"] as JsonObject)?["Rewards"] is JsonObject got)
                for (var i = 0; i < pack.Steps.Count; i++)
                    pack.Steps[i].IsGot = got.Number($"{i}") == 1;
        }
    }
}
