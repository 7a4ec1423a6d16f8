using System.Text.Json;

namespace Mirevo.LocalServer.Events;

/// <summary>Packages for money that bring more, the more players buy them. The others buy by the clock.</summary>
/// <remarks>
/// An event's record begins with the packages that the player had collected before. What was paid and not collected by then still waits.
/// </remarks>
sealed class GroupBuy(Tables tables, EventState events, TimeProvider clock)
{
    const int SecondsForOne = 600;

    /// <summary>Whether the player may pay for one more. Other goods are always sold.</summary>
    public bool Sells(Account account, ChargeData goods)
    {
        if (goods.Type != CHARGETYPE.ChargeGroupbuy || PackOf(goods) is not { } pack)
            return true;
        var (running, own) = events.Of(account).FirstOrDefault(each => each.Event.Row.Type == ACTIVITYTYPE.ActivityGroupBuy);
        return running != null && OwnOf(account.Save, own, pack) < pack.Limits;
    }

    public CSDTActivityRecord Describe(LocalSave save, CSDTActivityGroup own)
    {
        var record = new CSDTActivityRecord();
        foreach (var package in Packages)
            (record.Process[package.Id], record.Reward[package.Id]) = (Paid(save, own, package), Taken(save, own, package));
        record.Params = ByteString.CopyFrom(JsonSerializer.SerializeToUtf8Bytes(new
        {
            Process = tables.GroupPacks.Datas.ToDictionary(pack => $"{pack.Type}", pack => BuyersOf(save, own, pack, Calendar.Now(clock))),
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
        if (Packages.FirstOrDefault(package => package.Id == wanted.AwardId) is not { } paid
            || Taken(save, own, paid) >= Paid(save, own, paid))
            return RESULT.DissatisfyCondition;
        save.Taken[paid.Id] = save.Taken.GetValueOrDefault(paid.Id) + 1;
        response.Awards.Add(paid.Awards);
        save.Give(paid.Awards);
        return RESULT.Success;
    }

    IEnumerable<ChargeData> Packages => tables.Charges.Datas
        .Where(package => package.Type == CHARGETYPE.ChargeGroupbuy && PackOf(package) != null);

    /// <summary>What all buyers have reached by then, and the player hasn't collected. Paid packages wait for the next time.</summary>
    public IEnumerable<Award> Left(LocalSave save, CSDTActivityGroup own, long time) => tables.GroupPacks.Datas
        .SelectMany(pack => StepsOf(pack).Where((step, at) => HasReached(save, own, pack, step.Buyers, time)
            && !own.Record.Process.ContainsKey(MarkOf(pack, (uint)at)))).SelectMany(step => step.Awards);

    GroupPayItem? PackOf(ChargeData package) => tables.GroupPacks.Datas.FirstOrDefault(pack => pack.Type == package.PrivatePara);

    static uint MarkOf(GroupPayItem pack, uint step) => pack.Type * 10 + step;

    static (uint Buyers, IEnumerable<Award> Awards)[] StepsOf(GroupPayItem pack) =>
        [(pack.PayNum1, pack.Awards1), (pack.PayNum2, pack.Awards2), (pack.PayNum3, pack.Awards3)];

    static uint Paid(LocalSave save, CSDTActivityGroup own, ChargeData package) =>
        save.Paid.GetValueOrDefault(package.Id) - own.Record.Reward.GetValueOrDefault(package.Id);

    static uint Taken(LocalSave save, CSDTActivityGroup own, ChargeData package) =>
        save.Taken.GetValueOrDefault(package.Id) - own.Record.Reward.GetValueOrDefault(package.Id);

    RESULT CollectStep(LocalSave save, CSDTActivityGroup own, CSDTActGrpBuyAward wanted, CSRspGetActivityAward response)
    {
        if (tables.GroupPacks.Datas.FirstOrDefault(pack => pack.Type == wanted.AwardType) is not { } pack
            || wanted.AwardId >= StepsOf(pack).Length)
            return RESULT.Fail;
        var (buyers, awards) = StepsOf(pack)[wanted.AwardId];
        if (!HasReached(save, own, pack, buyers, Calendar.Now(clock)))
            return RESULT.DissatisfyCondition;
        if (own.Record.Process.ContainsKey(MarkOf(pack, wanted.AwardId)))
            return RESULT.AwardsBeGotten;
        own.Record.Process[MarkOf(pack, wanted.AwardId)] = 1;
        response.Awards.Add(awards);
        save.Give(awards);
        return RESULT.Success;
    }

    long OwnOf(LocalSave save, CSDTActivityGroup own, GroupPayItem pack) =>
        Packages.Where(package => package.PrivatePara == pack.Type).Sum(package => Paid(save, own, package));

    long BuyersOf(LocalSave save, CSDTActivityGroup own, GroupPayItem pack, long time) =>
        OwnOf(save, own, pack) + Math.Max(0, time - own.BeginTime) / SecondsForOne;

    /// <summary>Only who has bought something shares in what all buyers reach.</summary>
    bool HasReached(LocalSave save, CSDTActivityGroup own, GroupPayItem pack, uint buyers, long time) =>
        OwnOf(save, own, pack) > 0 && BuyersOf(save, own, pack, time) >= buyers;
}
