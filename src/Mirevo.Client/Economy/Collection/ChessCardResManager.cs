namespace Mirevo.Client.Economy;

/// <summary>All heroes of the game with one to three stars, whatever a match deals, and what of them is new to the player.</summary>
public partial class ChessCardResManager : Singleton<ChessCardResManager>, IPlayerData
{
    const uint MostStars = 3, AnyQuality = 5;

    readonly List<List<ChessCardRes>> _heroCards = [];
    readonly Dictionary<uint, List<ChessCardRes>> _dicChessCardsByLv = [];
    readonly Dictionary<uint, List<uint>> _dicChessCardsByProperty = [];

    /// <summary>For each hero, its pieces from one star on.</summary>
    public IReadOnlyList<IReadOnlyList<ChessCardRes>> HeroCards
    {
        get
        {
            Fill();
            return _heroCards;
        }
    }

    [Order(-6)]
    void IPlayerData.Logout() => DestroyInstance();

    /// <returns>Null if there is no such piece.</returns>
    public ChessCardRes? GetResById(uint id) =>
        BattleRows.CheckCharaCfgValidByID(id) ? BattleChessCardResManager.Instance.GetResById(id) : null;

    /// <returns>Null if the piece doesn't exist with so many stars.</returns>
    public ChessCardRes? GetResByCardId(uint cardResId, uint lvl) => BattleChessCardResManager.Instance.GetResByCardId(cardResId, lvl);

    /// <returns>Null if no piece has such a model.</returns>
    public ChessCardRes? GetResByEntityId(uint entityResId) => BattleChessCardResManager.Instance.GetResByEntityId(entityResId);

    /// <summary>Heroes that are still dealt come first, then by quality, race and class.</summary>
    /// <param name="qulity">5 for any.</param>
    /// <param name="race">0 for any.</param>
    /// <param name="professions">0 for any.</param>
    /// <returns>Whether there are any.</returns>
    public bool GetDatatsByQulityByRaceByProfessions(uint qulity, uint race, uint professions, out List<ChessCardRes> listCardRes, uint lv)
    {
        Fill();
        var found = new List<ChessCardRes>();
        foreach (var card in _dicChessCardsByLv.GetValueOrDefault(lv) ?? [])
        {
            card.ClearRacesAnProfression(); // a match may have dealt it others
            if ((qulity == AnyQuality || card.Quality == qulity) && (race == 0 || card.CheckIdentityTypeByValue(race))
                && (professions == 0 || card.CheckIdentityTypeByValue(professions)))
                found.Add(card);
        }
        listCardRes =
        [
            .. found.OrderBy(static card => card.RemoveHeroChessmanIds).ThenBy(static card => card.Quality)
                .ThenBy(static card => card.Races.FirstOrDefault()).ThenBy(static card => card.Professions.FirstOrDefault())
                .ThenBy(static card => card.SheetData.id),
        ];
        return listCardRes.Count > 0;
    }

    /// <summary>By what one can filter. The first value stands for all.</summary>
    /// <param name="type">One of <see cref="ChessProperty"/>.</param>
    public bool GetChessCardsPropByType(uint type, out List<uint>? listType)
    {
        Fill();
        return _dicChessCardsByProperty.TryGetValue(type, out listType);
    }

    /// <summary>Reads the tables again.</summary>
    public void Reload()
    {
        _heroCards.Clear();
        _dicChessCardsByLv.Clear();
        Fill();
    }

    /// <summary>At first use, or as soon as there are tables.</summary>
    void Fill()
    {
        if (_heroCards.Count > 0)
            return;
        var races = new List<uint> { 0 };
        var classes = new List<uint> { 0 };
        foreach (var (id, row) in CfgDataMgr.Instance.GetChessData)
        {
            if ((CHESSSTATUS)row.RetreatEnvironment is not (CHESSSTATUS.Refresh or CHESSSTATUS.RetreatEnvironment))
                continue;
            var hero = new List<ChessCardRes>();
            for (uint star = 1; star <= MostStars; star++)
                if (GetResByCardId(id, star) is { } card)
                {
                    hero.Add(card);
                    _dicChessCardsByLv.ListOf(star).Add(card);
                    races.AddRange(card.Races.Except(races).ToList());
                    classes.AddRange(card.Professions.Except(classes).ToList());
                }
            if (hero.Count > 0)
                _heroCards.Add(hero);
        }
        _dicChessCardsByProperty[ChessProperty.CHESS_QUALITY] = [AnyQuality, 0, 1, 2, 3, 4];
        _dicChessCardsByProperty[ChessProperty.CHESS_RACE] = races;
        _dicChessCardsByProperty[ChessProperty.CHESS_PROFESSIONS] = classes;
    }
}
