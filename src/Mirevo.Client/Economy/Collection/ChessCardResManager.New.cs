namespace Mirevo.Client.Economy;

/// <summary>Stars that the player has reached and not yet looked at in the picture book. The account's profile keeps them.</summary>
public partial class ChessCardResManager
{
    /// <summary>Stars were reached or looked at.</summary>
    public readonly Signal NewStarsChanged = new();

    static ChessUnlockInfo Unlocked => SelfPlayerInfo.ChessUnlockInfo;

    /// <summary>Whether the picture book has anything new.</summary>
    public bool CheckAllChessLockedByClick() =>
        HeroCards.Any(hero => CheckChessSkinRedPointByData(hero[0]) || hero.Any(static card => IsNew(card.CardResId, card.CardLvl)));

    /// <summary>The player has a skin of this hero that he hasn't looked at.</summary>
    public bool CheckChessSkinRedPointByData(ChessCardRes chessmanCard) =>
        ChessSkinManager.Instance.GetChessSkinByChessId(chessmanCard.CardResId)
            .Any(static series => SkinSeriesData.Create(series).listSkinData.Exists(static skin => skin.CheckContainSkin));

    /// <summary>The hero has a star that is new.</summary>
    public bool CheckChessLockedById(uint id) => NewStars(id).Any();

    public List<uint> GetChessLockedlvList() => [.. HeroCards.SelectMany(static hero => NewStars(hero[0].CardResId))];

    /// <summary>How many stars are new, and how many heroes have a new skin.</summary>
    public int NewsCount => GetChessLockedlvList().Count + HeroCards.Count(hero => CheckChessSkinRedPointByData(hero[0]));

    public static bool IsNew(uint id, uint star) =>
        star > 1 && AccountProfile.GetProfileInt(StarKey(id, star), 0) > 0 && Unlocked.CheckIsUnLock(id, star);

    /// <summary>The player has looked at the hero with so many stars.</summary>
    public void MarkSeen(uint id, uint star)
    {
        if (AccountProfile.GetProfileInt(StarKey(id, star), 0) == 0)
            return;
        AccountProfile.SetProfileInt(StarKey(id, star), 0);
        NewStarsChanged.Invoke();
    }

    /// <summary>How far the book is filled.</summary>
    /// <param name="chessIds">Heroes to present, because the player has reached all their stars.</param>
    public void GetAllChessCurLvAndMaxLv(out List<uint> chessIds, out uint curLv, out uint allLv)
    {
        (chessIds, curLv, allLv) = ([], 0, 0);
        foreach (var hero in HeroCards)
        {
            var best = hero[^1];
            allLv += best.CardLvl;
            curLv += Math.Min(Unlocked.GetChessUnlockMaxStar(best.CardResId), (uint)hero.Count);
            if (Unlocked.CheckIsUnLock(best.CardResId, best.CardLvl) && AccountProfile.GetProfileInt(PresentKey(best.CardResId), 0) == 1)
                chessIds.Add(best.CardResId);
        }
    }

    /// <summary>The player has reached a star for the first time.</summary>
    public void SaveMaxStarChess(uint id, uint star)
    {
        if (star > 1 && GetResByCardId(id, star) != null)
            AccountProfile.SetProfileInt(StarKey(id, star), 1);
        if (GetResByCardId(id, 1) != null)
            AccountProfile.SetProfileInt(PresentKey(id), 1);
        NewStarsChanged.Invoke();
    }

    public static void MarkPresented(uint id) => AccountProfile.SetProfileInt(PresentKey(id), 0);

    static IEnumerable<uint> NewStars(uint id) =>
        Enumerable.Range(1, (int)MostStars).Select(static star => (uint)star).Where(star => IsNew(id, star));

    static string StarKey(uint id, uint star) => $"{id}ChessLv_{star}";

    /// <summary>Cleared by whoever presents the hero.</summary>
    static string PresentKey(uint id) => $"MaxChess_{id}";
}
