/*
 * Requests the opening of random chests and applies the answer. Opening by box checks the keys
 * first, then goes on to opening by id, whose reply TakeContents turns into bag changes and an
 * announcement of the rewards. The counts behind OpenedOf arrive separately, in a server
 * notification, so opening a chest here does not raise them.
 */
namespace Mirevo.Client.Economy;

/// <summary>Opens random chests, and counts them.</summary>
sealed class RandomChests(BagDataMgr bag)
{
    /// <summary>Opened chests by their id, for rewards that need a number of them.</summary>
    readonly Dictionary<uint, int> _opened = [];

    public int OpenedOf(uint id) => _opened.GetValueOrDefault(id);

    public void Open(GoodsDataBox? box, int count)
    {
        if (box == null || count < 1)
            return;
        if (HasKeys(box, count))
            Open(box.ID, count);
        else
            UIPopupTips.ShowLocalized("Item_RandomChest_TipsTitle_1");
    }

    /// <summary>Without looking for keys.</summary>
    public void Open(uint id, int count)
    {
        if (id == 0 || count < 1)
            return;
        Hall.Ask<CSRspOpenRandChest>(new CSReqOpenRandChest { Consumes = { new Consume { Id = id, Count = (uint)count } } }, TakeContents,
            ended: _ => bag.NotifyDataChange(), once: true);
    }

    /// <summary>
    /// The long count widens the product. A box that needs 2 keys, opened 3 times, passes with 6
    /// keys, even if they lie in the bag as 4 and 2.
    /// </summary>
    public bool HasKeys(GoodsDataBox box, long count) => !box.IsNeedKey || KeyCount(box.OpenKeyId) >= count * box.OneBoxNeedKeyCnt;

    public void Clear() => _opened.Clear();

    [CsTcpMsgCallback(CSMsgID.NtfChestCount)]
    void NtfUpdateChestCount(CSTcpMsg msg)
    {
        if (msg.Ntf?.ChestCount?.ChestCount is not { Count: > 0 } counts)
        {
            // Without counts the whole table is emptied; with counts, ids that the message leaves
            // out keep their numbers.
            _opened.Clear();
            return;
        }
        foreach (var (id, count) in counts)
            _opened[id] = (int)count;
    }

    /// <summary>Keys can be separate pieces.</summary>
    long KeyCount(uint id) => bag.Owned.OfType(ITEMTYPE.Key).Where(key => key.ID == id).Sum(static key => (long)key.Count);

    void TakeContents(CSRspOpenRandChest opened)
    {
        AwardConsumeHandler.Consume(opened.Consumes);
        var applied = AwardConsumeHandler.AddAward(opened.Awards);
        var extra = AwardConsumeHandler.AddAward(opened.CumulateAwards);
        // Marked before the lists are joined, because afterwards the two kinds of award could not
        // be told apart.
        extra.ForEach(static award => award.IsExtra = true);
        applied.AddRange(extra);
        bag.ChestsOpenedDlg.Invoke(applied, opened.Consumes);
    }
}
