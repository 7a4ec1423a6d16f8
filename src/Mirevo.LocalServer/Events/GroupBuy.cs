using System.Text.Json;
using Google.Protobuf;

namespace Mirevo.LocalServer.Events;

/// <summary>Packages for money that bring more, the more players buy them. The others buy by the clock.</summary>
sealed class GroupBuy(Tables tables, TimeProvider clock)
{
    const int SecondsForOne = 600;

    public CSDTActivityRecord Describe(LocalSave save, CSDTActivityGroup own)
    {
        var record = new CSDTActivityRecord { Reward = { own.Record.Reward } };
        foreach (var package in Packages)
            record.Process[package.Id] = save.Paid.GetValueOrDefault(package.Id);
        record.Params = ByteString.CopyFrom(JsonSerializer.SerializeToUtf8Bytes(new
        {
            Process = tables.GroupPacks.Datas.ToDictionary(pack => $"{pack.Type}", pack => BuyersOf(save, own, pack)),
            Reward = tables.GroupPacks.Datas.ToDictionary(pack => $"{pack.Type}",
                pack => new { Rewards = Enumerable.Range(0, 3)
                    .ToDictionary(step => $"{step}", step => own.Record.Process.GetValueOrDefault(MarkOf(pack, (uint)step))) }),
        }));
        return record;
    }

    public RESULT Collect(LocalSave save, CSDTActivityGroup own, CSDTActGrpBuyAward wanted, CSRspGetActivityAward response)
    {
        if (wanted.AwardType != 0)
            return CollectStep(save, own, wanted, response);
        var taken = own.Record.Reward.GetValueOrDefault(wanted.AwardId);
        if (Packages.FirstOrDefault(package => package.Id == wanted.AwardId) is not { } paid
            || taken >= save.Paid.GetValueOrDefault(paid.Id))
            return RESULT.DissatisfyCondition;
        own.Record.Reward[paid.Id] = taken + 1;
        response.Awards.Add(paid.Awards);
        save.Give(paid.Awards);
        return RESULT.Success;
    }

    IEnumerable<ChargeData> Packages => tables.Charges.Datas
        .Where(package => package.Type == CHARGETYPE.ChargeGroupbuy
            && tables.GroupPacks.Datas.Any(pack => pack.Type == package.PrivatePara));

    static uint MarkOf(GroupPayItem pack, uint step) => pack.Type * 10 + step;

    static (uint Buyers, IEnumerable<Award> Awards)[] StepsOf(GroupPayItem pack) =>
        [(pack.PayNum1, pack.Awards1), (pack.PayNum2, pack.Awards2), (pack.PayNum3, pack.Awards3)];

    RESULT CollectStep(LocalSave save, CSDTActivityGroup own, CSDTActGrpBuyAward wanted, CSRspGetActivityAward response)
    {
        if (tables.GroupPacks.Datas.FirstOrDefault(pack => pack.Type == wanted.AwardType) is not { } pack
            || wanted.AwardId >= StepsOf(pack).Length)
            return RESULT.Fail;
        var (buyers, awards) = StepsOf(pack)[wanted.AwardId];
        if (OwnOf(save, pack) == 0 || BuyersOf(save, own, pack) < buyers)
            return RESULT.DissatisfyCondition;
        if (own.Record.Process.ContainsKey(MarkOf(pack, wanted.AwardId)))
            return RESULT.AwardsBeGotten;
        own.Record.Process[MarkOf(pack, wanted.AwardId)] = 1;
        response.Awards.Add(awards);
        save.Give(awards);
        return RESULT.Success;
    }

    long OwnOf(LocalSave save, GroupPayItem pack) =>
        Packages.Where(package => package.PrivatePara == pack.Type).Sum(package => save.Paid.GetValueOrDefault(package.Id));

    long BuyersOf(LocalSave save, CSDTActivityGroup own, GroupPayItem pack) =>
        OwnOf(save, pack) + Math.Max(0, Calendar.Now(clock) - own.BeginTime) / SecondsForOne;
}
