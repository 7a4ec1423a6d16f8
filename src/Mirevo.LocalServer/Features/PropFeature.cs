namespace Mirevo.LocalServer.Features;

/// <summary>Things that are used up: cards, boxes, materials.</summary>
sealed class PropFeature(Tables tables, SetBoxes sets, HeroSkins skins, Announcements announcements, TimeProvider clock) : Feature
{
    const uint MostAtOnce = 9999;

    public override void Register(Router router)
    {
        router.On<CSReqUseItem, CSRspUseItem>(Use);
        router.On<CSReqUseBonusCard, CSRspUseBonusCard>(UseBonusCard);
        router.On<CSReqUseExperienceCard, CSRspUseExperienceCard>(UseTrialCard);
        router.On<CSReqOpenRandChest, CSRspOpenRandChest>(OpenChests);
        router.On<CSReqCompose, CSRspCompose>(Compose);
    }

    public override void AfterLogin(Account account) =>
        account.Notify(CSMsgID.NtfChestCount, new CSNtfChestCount { ChestCount = { account.Save.ChestCount } });

    RESULT Use(Account account, CSReqUseItem request, CSRspUseItem response)
    {
        if (request.Consumes.Any(used => tables.Prop(used.Id) == null) || !TryTake(account.Save, request.Consumes))
            return RESULT.NotOwnTheItem;
        response.Consumes.Add(request.Consumes);
        foreach (var used in request.Consumes)
            response.Awards.Add(tables.Prop(used.Id)!.UseAwards.Times(used.Count));
        account.Save.Give(response.Awards);
        return RESULT.Success;
    }

    /// <summary>A card adds its time to the end of the bonus that runs.</summary>
    RESULT UseBonusCard(Account account, CSReqUseBonusCard request, CSRspUseBonusCard response)
    {
        var price = new Consume { Id = request.ItemId, Count = Math.Max(1, request.Count) };
        if (tables.Prop(request.ItemId) is not { Type: ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard } card
            || !TryTake(account.Save, [price]))
            return RESULT.NotOwnTheItem;
        var running = card.Type == ITEMTYPE.ExpBonusCard ? account.Save.Extra.ExpBonus : account.Save.Extra.CandyBonus;
        running.TryGetValue(card.Id, out var end);
        end = Math.Max(end, Calendar.Now(clock)) + card.EffectIndate * price.Count;
        running[card.Id] = response.ExpiredTime = end;
        response.Type = card.Type;
        response.Consumes.Add(price);
        return RESULT.Success;
    }

    /// <summary>So does one that lends something: nothing of the first trial is lost.</summary>
    RESULT UseTrialCard(Account account, CSReqUseExperienceCard request, CSRspUseExperienceCard response)
    {
        var price = new Consume { Id = request.Id, Count = Math.Max(1, request.Count) };
        if (tables.Prop(request.Id) is not { Type: ITEMTYPE.ExperienceCard } card)
            return RESULT.NotOwnTheItem;
        var series = card.ExperienceType == EXPERIENCE_TYPE.Skin ? skins.Find(card.ExperienceTargetId) : null;
        if (series == null && card.ExperienceType == EXPERIENCE_TYPE.Skin)
            return RESULT.ConfigNotFound;
        if (skins.OwnsLent(account.Save, card))
            return RESULT.AlreadyBeSet;
        if (!TryTake(account.Save, [price]))
            return RESULT.NotOwnTheItem;
        response.TargetId = card.ExperienceTargetId;
        var running = series != null ? account.Save.ChessSkins.ExpireInfo.GetValueOrDefault(series.Id)
            : account.Save.Items.FirstOrDefault(item => item.Id == response.TargetId)?.SurviveTime ?? 0;
        response.SurviveTime = Math.Max(running, Calendar.Now(clock)) + card.EffectIndate * price.Count;
        response.Consumes.Add(price);
        if (series != null)
            account.Save.ChessSkins.ExpireInfo[series.Id] = response.SurviveTime;
        else
            account.Save.Give([new Award { Id = response.TargetId, Count = 1, SurviveTime = response.SurviveTime }]);
        return RESULT.Success;
    }

    RESULT OpenChests(Account account, CSReqOpenRandChest request, CSRspOpenRandChest response)
    {
        var save = account.Save;
        foreach (var chests in request.Consumes)
        {
            if (tables.Prop(chests.Id) is not { Type: ITEMTYPE.RandChest } chest)
                continue; // the keys, which follow from the chests
            List<Consume> price = [chests];
            if (chest.KeyId != 0)
                price.Add(new Consume { Id = chest.KeyId, Count = checked(chest.KeyNum * chests.Count) });
            if (!TryTake(save, price))
                return RESULT.MaterialIsNotEnough;
            response.Consumes.Add(price);
            save.ChestCount.TryGetValue(chests.Id, out var opened);
            save.ChestCount[chests.Id] = opened + chests.Count;
            var times = chest.Reductionswitch ? (uint)Math.Max(1, sets.MissingOf(save, chest.Id).Count()) : Math.Max(1, chest.RandCount);
            for (var draw = 0u; draw < chests.Count * times; draw++)
                response.Awards.Add(Draw(save, chest.PoolId, source: draw / times));
            response.CumulateAwards.Add(ExtrasOf(chest, opened, opened + chests.Count));
        }
        if (response.Consumes.Count == 0)
            return RESULT.Fail;
        save.Give(response.CumulateAwards);
        if (response.Awards.FirstOrDefault(award => tables.Item(award.Id) is { Quality: ITEMQUALITY.Red }) is { } treasure)
            announcements.TellFind(account, treasure.Id);
        AfterLogin(account);
        return RESULT.Success;
    }

    /// <summary>Whoever opens many chests of a kind gets something on top, each thing once.</summary>
    IEnumerable<Award> ExtrasOf(PropData chest, uint before, uint now) =>
        from step in tables.ChestExtras.Datas.FirstOrDefault(row => row.Id == chest.CumulativeRewardId)?.Cumulative ?? []
        where before < step.Cond && step.Cond <= now
        select new Award { Id = step.Reward, Count = step.Num, SourceIdx = now - before - 1 };

    /// <summary>What can be worn is not drawn a second time, as long as there is anything new.</summary>
    /// <param name="source">Which of several boxes it is, so that the client can open one after the other.</param>
    IEnumerable<Award> Draw(LocalSave save, uint pool, uint source)
    {
        var rows = tables.ChestAwards.Datas.Where(row => row.PoolId == pool && row.Weight > 0).ToList();
        var fresh = rows.Where(row => row.Isrepeat || tables.Item(row.AwardItem.Id) is not { } item || !tables.IsWorn(item)
            || !save.OwnsForGood(item.Id)).ToList();
        if (fresh.Count > 0)
            rows = fresh;
        if (rows.Count == 0)
            return [];
        var left = Random.Shared.NextInt64(rows.Sum(row => (long)row.Weight));
        var award = rows.First(row => (left -= row.Weight) < 0).AwardItem.Clone();
        award.SourceIdx = source;
        save.Give([award]);
        return [award];
    }

    RESULT Compose(Account account, CSReqCompose request, CSRspCompose response)
    {
        var save = account.Save;
        if (tables.Recipes.Datas.FirstOrDefault(row => row.ComposeId == request.ComposeId) is not { } recipe)
            return RESULT.ConfigNotFound;
        if (!recipe.RepeatCompose && save.CountOf(recipe.Id) > 0)
            return RESULT.RepeatCompose;
        if (!recipe.ComposeLimit.All(need => IsMet(save, need)) || !request.Consumes.GroupBy(static part => part.Id)
                .All(same => CanSpare(save, recipe, same.Key, same.Sum(static part => (long)part.Count))))
            return RESULT.DissatisfyCondition;
        // Every unit of a material is worth something; together they must reach what the recipe asks for.
        var worth = request.Consumes.Sum(part => recipe.Material.Any(material => material.Id == part.Id)
            ? (long)part.Count * (tables.Item(part.Id)?.ComposeValue ?? 0)
            : long.MinValue / 1000);
        if (worth < recipe.TotalComposeValue || !TryTake(save, request.Consumes))
            return RESULT.MaterialIsNotEnough;
        response.Consumes.Add(request.Consumes);
        response.Awards.Add(new Award { Id = recipe.Id, Count = 1 });
        save.Give(response.Awards);
        return RESULT.Success;
    }

    static bool IsMet(LocalSave save, Cond need) => need is not { Type: CONDTYPE.GainItemById, Para: [var count, var id, ..] }
        || save.OwnsForGood((uint)id) && save.CountOf((uint)id) >= count;

    /// <summary>What is only lent can't be used up, nor what has to stay.</summary>
    bool CanSpare(LocalSave save, ComposeData recipe, uint part, long count) =>
        save.OwnsForGood(part) && save.CountOf(part) >= count + (tables.Item(part)?.SellLimit ?? 0)
        && count <= Math.Max(1, recipe.Material.FirstOrDefault(material => material.Id == part)?.MaxUseCount ?? 0);

    static bool TryTake(LocalSave save, IReadOnlyCollection<Consume> price) =>
        price.Count > 0 && price.All(part => part.Count is > 0 and <= MostAtOnce) && save.TryTake(price);
}
