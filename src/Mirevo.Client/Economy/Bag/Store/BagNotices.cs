namespace Mirevo.Client.Economy;

/// <summary>What the server changes by itself.</summary>
sealed class BagNotices(BagDataMgr bag)
{
    /// <summary>Applies a change without telling the player.</summary>
    public void Apply(CSNtfBagUpdate update)
    {
        AwardConsumeHandler.Consume(update.Consumes);
        AwardConsumeHandler.AddAward(update.Awards);
        bag.NotifyDataChange();
    }

    /// <summary>Somebody has changed the player's bag, for instance a game master. The player reads what came and went.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfUpdateItem)]
    void NtfUpdateItem(CSNtfUpdateItem update)
    {
        var text = new List<string>();
        if (update.Awards.Count > 0)
        {
            text.Add(Localization.GetText("itme_Update_Add",
                Lines(update.Awards, award => (GoodsData.Create(award.Id, 0), award.Count))));
            AwardConsumeHandler.AddAward(update.Awards);
        }
        var taken = update.Consumes.Where(part => part.Count != 0 && bag.Owned.Find(part.Id, part.InstanceId) != null).ToList();
        if (taken.Count > 0)
        {
            text.Add(Localization.GetText("itme_Update_Remove",
                Lines(taken, part => (bag.Owned.Find(part.Id, part.InstanceId), part.Count))));
            AwardConsumeHandler.Consume(taken);
        }
        if (text.Count == 0)
            return;
        UIPopupRules.Show(Localization.GetText("Common_Prompt", true), false, null, [.. text]);
        bag.NotifyDataChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfBagUpdate)]
    void NtfUpdateBag(CSNtfBagUpdate update) => Apply(update);

    /// <summary>Goods that this game doesn't know are left out.</summary>
    static string Lines<T>(IEnumerable<T> parts, Func<T, (GoodsData? Goods, uint Count)> read) => string.Join('\n',
        parts.Select(read).Where(static part => part.Goods != null)
            .Select(static part => $"{part.Goods!.Name}({part.Goods.TypeStr}) *{part.Count:N0}"));
}
