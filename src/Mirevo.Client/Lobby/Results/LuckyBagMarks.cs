namespace Mirevo.Client.Lobby;

/// <summary>Good places in a match earn a lucky bag. The first win of a mode counts once for each player.</summary>
static class LuckyBagMarks
{
    const int BestPlaces = 3;

    public static void Record(CampData main)
    {
        if (!main.HideHistory || !OrskParam.IsOrskChannel || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityLuckyBagr)
            || EarnedIn(main.Mode) is not var (key, win, top))
            return;
        key += SelfPlayerInfo.UserId;
        if (main.Rank == 0 && Prefs.GetInt(key) == 0)
        {
            Prefs.SetInt(key, 1);
            Prefs.Save();
            UIHallLuckyBag.Promote(win);
        }
        else if (main.Rank < BestPlaces && !UIHallLuckyBag.IsNeedPromoteLuckyBag)
            UIHallLuckyBag.Promote(top);
    }

    static (string Key, eVornScene Win, eVornScene Top)? EarnedIn(PVPMODE mode) => mode switch
    {
        PVPMODE.Mirevo => ("__FIRST_MIREVO", eVornScene.LuckyBag_NormalWin, eVornScene.LuckyBag_NormalTop3),
        PVPMODE.MirevoRank => ("__FIRST_MIREVO_RANK", eVornScene.LuckyBag_RankWin, eVornScene.LuckyBag_RankTop3),
        PVPMODE.Melee => ("__FIRST_MELLE", eVornScene.LuckyBag_DreamWin, eVornScene.LuckyBag_DreamTop3),
        _ => null,
    };
}
