using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Opens random chests and shows what was in them.</summary>
public partial class BagDataMgr
{
    const float PauseBetweenSkins = .5f;

    public void OnOpenRandBox(GoodsDataBox? box, int count)
    {
        if (box == null || count < 1)
            return;
        if (HasKeys(box, count))
            OnOpenRandBox(box.ID, count);
        else
            UIPopupTips.ShowLocalized("Item_RandomChest_TipsTitle_1");
    }

    /// <summary>Without looking for keys.</summary>
    public void OnOpenRandBox(uint id, int count)
    {
        if (id == 0 || count < 1)
            return;
        Hall.Ask<CSRspOpenRandChest>(new CSReqOpenRandChest { Consumes = { new Consume { Id = id, Count = (uint)count } } }, TakeContents,
            ended: _ => NotifyDataChange(), once: true);
    }

    bool HasKeys(GoodsDataBox box, long count) => !box.IsNeedKey || KeyCount(box.OpenKeyId) >= count * box.OneBoxNeedKeyCnt;

    /// <summary>Keys can be separate pieces.</summary>
    long KeyCount(uint id) => GetGoodsDatas(ITEMTYPE.Key, false).Where(key => key.ID == id).Sum(key => (long)key.Count);

    void TakeContents(CSRspOpenRandChest opened)
    {
        AwardConsumeHandler.Consume(opened.Consumes);
        var applied = AwardConsumeHandler.AddAward(opened.Awards);
        var extra = AwardConsumeHandler.AddAward(opened.CumulateAwards);
        extra.ForEach(award => award.IsExtra = true);
        applied.AddRange(extra);
        Scheduler.Instance.StartRoutine(ShowOpenRandChestTips(applied, opened.Consumes));
    }

    IEnumerator ShowOpenRandChestTips(List<AwardConsumeHandler.AppendAward> awards, IList<Consume> consumes)
    {
        var boxes = consumes.Select(part => GoodsData.Create(part.Id, part.Count)).OfType<GoodsDataBox>().ToList();
        if (boxes.Count > 1)
            Log.Error("Only one kind of chest can be opened at a time.");
        if (boxes.Count != 1 && consumes.Count > 0)
            yield break;
        var box = boxes.FirstOrDefault();
        switch (box?.Opening ?? ChestOpening.List)
        {
            case ChestOpening.Picture:
                UIPopupRandomBox.OpneUI(box);
                yield return UIPopupRandomBox.Closing();
                UIPopupAward.Show(awards);
                break;
            case ChestOpening.Stage or ChestOpening.PreciousStage:
                UIPopupCommonOpenBox.OpenUI(awards, box!);
                break;
            case ChestOpening.List:
                UIPopupAward.Show(awards);
                break;
        }
        foreach (var award in awards)
        {
            ChessSkinManager.Instance.AddGoods(award);
            yield return Wait.Seconds(PauseBetweenSkins);
        }
    }
}
