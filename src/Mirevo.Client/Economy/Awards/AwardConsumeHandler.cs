namespace Mirevo.Client.Economy;

/// <summary>The one road on which the server's awards and costs reach the player's things.</summary>
public static class AwardConsumeHandler
{
    /// <summary>Puts awards into the bag and shows them.</summary>
    /// <inheritdoc cref="UIPopupAward.Show"/>
    public static void Give(IList<Award> awards, string? title = null, bool bQueue = false, bool bShowFunc = true,
        UIPopupAward.BtnShowAuthority btnAuthority = UIPopupAward.AllButtons, string queueAudio = "") =>
        UIPopupAward.Show(AddAward(awards), title, bQueue, bShowFunc: bShowFunc, btnAuthority: btnAuthority, queueAudio: queueAudio);

    /// <summary>Applies awards in order, for whoever shows them in another way.</summary>
    /// <returns>One record for each, to be shown to the player.</returns>
    public static List<AppendAward> AddAward(IList<Award> awards)
    {
        var applied = awards.Select(AddAward).ToList();
        if (applied.Count > 0)
            BagDataMgr.Instance.NotifyDataChange();
        return applied;
    }

    /// <summary>Applies a single award. The caller tells the windows.</summary>
    public static AppendAward AddAward(Award award)
    {
        var bag = BagDataMgr.Instance;
        var record = new AppendAward { award = award.Clone(), OldVal1 = bag.GetGoodsCount(award.Id, award.InstanceId) };
        if (!Hall.IsKnown)
        {
            bag.AddGoods(award);
            BattlePassportMgr.Instance.AddStarCnt(award);
        }
        ChessSkinManager.Instance.AddGoods(record);
        return record;
    }

    public static void Consume(IList<Consume>? cons)
    {
        foreach (var part in cons ?? [])
            Consume(part);
    }

    public static void Consume(Consume? con)
    {
        if (!Hall.IsKnown)
            BagDataMgr.Instance.ConsumeGoods(con);
    }

    /// <summary>For lists that write costs as negative counts.</summary>
    public static void Consume(IList<ExtItem>? extItems)
    {
        foreach (var item in extItems ?? [])
            if (item.Id > 0)
                Consume(new Consume { Id = (uint)item.Id, Count = (uint)Math.Abs((long)item.Count), InstanceId = item.InstanceId });
    }

    /// <param name="showTips">Ignored: callers say themselves what is missing.</param>
    public static bool CheckCanConsume(IList<Consume>? cons, bool showTips = false) =>
        cons?.All(part => CheckCanConsume(part, showTips)) ?? true;

    /// <inheritdoc cref="CheckCanConsume(IList{Consume}, bool)"/>
    public static bool CheckCanConsume(Consume con, bool showTips = false) =>
        BagDataMgr.Instance.GetGoodsData(con.Id, con.InstanceId)?.Count >= con.Count;

    /// <summary>An award that is in the bag.</summary>
    public class AppendAward
    {
        public Award award;

        /// <summary>How many the player had before.</summary>
        public int OldVal1;
        public int OldVal2;

        /// <summary>Given on top of what was bought.</summary>
        public bool IsExtra;
    }
}
