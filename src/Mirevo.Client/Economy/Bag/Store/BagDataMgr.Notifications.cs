namespace Mirevo.Client.Economy;

/// <summary>What the server changes by itself.</summary>
public partial class BagDataMgr
{
    /// <summary>Opened chests by their id, for rewards that need a number of them.</summary>
    readonly Dictionary<uint, int> _chestCount = [];

    /// <summary>How many chests of a kind the player has opened.</summary>
    public int GetChestChout(uint id) => _chestCount.GetValueOrDefault(id);

    /// <summary>Applies a change without telling the player.</summary>
    public void HandleAutoExchange(CSNtfBagUpdate update)
    {
        AwardConsumeHandler.Consume(update.Consumes);
        AwardConsumeHandler.AddAward(update.Awards);
        NotifyDataChange();
    }

    /// <summary>Somebody has changed the player's bag, for instance a game master. The player reads what came and went.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfUpdateItem)]
    void NtfUpdateItem(CSTcpMsg msg)
    {
        if (msg.Ntf?.UpdateItem is not { } update)
            return;
        var text = "";
        if (update.Awards.Count > 0)
        {
            text = Localization.GetText("itme_Update_Add", string.Concat(update.Awards.Select(award => Line(GoodsData.Create(award.Id, 0), award.Count))));
            AwardConsumeHandler.AddAward(update.Awards);
        }
        var taken = update.Consumes.Where(part => part.Count != 0 && GetGoodsData(part.Id, part.InstanceId) != null).ToList();
        if (taken.Count > 0)
        {
            text += Localization.GetText("itme_Update_Remove",
                string.Concat(taken.Select(part => Line(GetGoodsData(part.Id, part.InstanceId), part.Count))));
            AwardConsumeHandler.Consume(taken);
        }
        if (text == "")
            return;
        UIPopupRules.Show(Localization.GetText("Common_Prompt", true), false, null, text);
        NotifyDataChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfBagUpdate)]
    void NtfUpdateBag(CSTcpMsg msg)
    {
        if (msg.Ntf?.BagUpdate is { } update)
            HandleAutoExchange(update);
    }

    [CsTcpMsgCallback(CSMsgID.NtfChestCount)]
    void NtfUpdateChestCount(CSTcpMsg msg)
    {
        if (msg.Ntf?.ChestCount?.ChestCount is not { Count: > 0 } counts)
        {
            _chestCount.Clear();
            return;
        }
        foreach (var (id, count) in counts)
            _chestCount[id] = (int)count;
    }

    static string Line(GoodsData? goods, uint count) => goods == null ? "" : $"{goods.Name}({goods.TypeStr}) *{count:N0}";
}
