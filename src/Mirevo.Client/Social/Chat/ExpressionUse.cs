namespace Mirevo.Client.Social;

/// <summary>Counts how often the player sends each emote, to offer the favourites first.</summary>
static class ExpressionUse
{
    public static void Note(uint id) => AccountProfile.SetProfileUint(KeyOf(id), CountOf(id) + 1);

    /// <summary>An emote that the player has put away is no favourite any more.</summary>
    public static void Forget(uint id)
    {
        if (CountOf(id) > 0)
            AccountProfile.SetProfileUint(KeyOf(id), 0);
    }

    public static IEnumerable<uint> FavouritesFirst(IEnumerable<GoodsIds> owned)
    {
        var ids = owned.Select(static goods => goods.Id).ToList();
        var limits = GlobalConfig.Instance.ChatMsgCfg;
        var favourites = ids.Where(id => CountOf(id) > limits.RecordSendEmotionNum).OrderByDescending(CountOf)
            .ThenByDescending(static id => id)
            .Take(limits.RecordEmotionCount).ToList();
        return favourites.Concat(ids.Except(favourites));
    }

    static uint CountOf(uint id) => AccountProfile.GetProfileUint(KeyOf(id), 0);

    static string KeyOf(uint id) => $"ChatExpression_{id}";
}
