using System.Collections.ObjectModel;

namespace Mirevo.Client.Config;

/// <summary>The pieces of all tables, and lists of those that the running match offers.</summary>
[AutoCreateSingleton]
public class BattleChessCardResManager : Singleton<BattleChessCardResManager>
{
    const int MaxStar = 3;

    readonly Dictionary<uint, ChessCardRes> _cardResDict = [];
    readonly Dictionary<uint, List<uint>> _dicChessCardsByProperty = [];
    readonly Dictionary<uint, List<ChessCardRes>> _dicChessCardsByLv = [];
    readonly Dictionary<uint, List<ChessCardRes>> _dicChessCardsByQuality = [];
    BattleModeConfig? _mode;

    /// <summary>Ids of pieces by the ids of their models.</summary>
    public static IReadOnlyDictionary<uint, uint> EntityIdToChessIdMap =>
        BattleCharacterConfigManager.instance?.IdsByModel ?? ReadOnlyDictionary<uint, uint>.Empty;

    /// <summary>For each hero of the match, the pieces with one to three stars.</summary>
    public List<List<ChessCardRes>> HeroCards { get; } = [];

    /// <summary>Whether the lists are those of a match.</summary>
    public bool IsBattleData { get; private set; }

    public static uint CardIdToEntityResId(uint cardId, uint level) => cardId * 1000 + level * 100;

    public static uint EntityResIdToCardId(uint entityResId) => entityResId / 1000;

    /// <summary>Makes the lists for the match that begins.</summary>
    /// <param name="mode">Its rules say which pieces there are.</param>
    public void Install(BattleModeConfig mode)
    {
        _mode = mode;
        Reload();
        IsBattleData = true;
    }

    public void UnInstall()
    {
        if (!IsBattleData)
            return;
        IsBattleData = false;
        Clear();
    }

    /// <summary>An unknown id gives a piece without a row.</summary>
    public ChessCardRes GetResById(uint id)
    {
        if (!_cardResDict.TryGetValue(id, out var card))
        {
            var row = BattleRows.GetCharaData(id);
            _cardResDict[id] = card = new ChessCardRes(id) { Skill = new((uint)row.skill_id), Atk = new((uint)row.normal_atk_id) };
        }
        card.ClearRacesAnProfression();
        return card;
    }

    /// <returns>Null if the piece doesn't exist with so many stars.</returns>
    public ChessCardRes? GetResByCardId(uint cardResId, uint lvl) => GetResByEntityId(CardIdToEntityResId(cardResId, lvl));

    /// <returns>Null if no piece has such a model, or while there are no tables.</returns>
    public ChessCardRes? GetResByEntityId(uint entityResId) =>
        EntityIdToChessIdMap.TryGetValue(entityResId, out var id) && BattleRows.CheckCharaCfgValidByID(id) ? GetResById(id) : null;

    public void Reload()
    {
        Clear();
        _dicChessCardsByProperty[ChessProperty.CHESS_QUALITY] =
        [
            QulityType.Qulity_None, QulityType.Qulity_Ordinary, QulityType.Qulity_Rare, QulityType.Qulity_Superior, QulityType.Qulity_Epic,
            QulityType.Qulity_Legend,
        ];
        _dicChessCardsByProperty[ChessProperty.CHESS_RACE] = [0];
        _dicChessCardsByProperty[ChessProperty.CHESS_PROFESSIONS] = [0];
        foreach (var id in _mode!.Common.Chess.GetModeChessList())
        {
            var hero = new List<ChessCardRes>(MaxStar);
            var cardId = GetResById((uint)id).CardResId;
            for (uint star = 1; star <= MaxStar; star++)
                if (GetResByCardId(cardId, star) is { } card)
                {
                    hero.Add(card);
                    _dicChessCardsByLv.ListOf(star).Add(card);
                    _dicChessCardsByQuality.ListOf(card.Quality).Add(card);
                    InitChessmanCardRes(card);
                }
            if (hero.Count > 0)
                HeroCards.Add(hero);
        }
    }

    /// <summary>Pieces of the match, sorted by quality, race and class.</summary>
    /// <param name="qulity"><see cref="QulityType.Qulity_None"/> for any.</param>
    /// <param name="race">0 for any.</param>
    /// <param name="professions">0 for any.</param>
    /// <returns>Whether there are any.</returns>
    public bool GetDatatsByQulityByRaceByProfessions(int qulity, int race, int professions, out List<ChessCardRes>? listCardRes, int lv)
    {
        listCardRes = _dicChessCardsByLv.TryGetValue((uint)lv, out var all)
            ? all.FindAll(card => (qulity == QulityType.Qulity_None || card.Quality == qulity)
                && (race == 0 || card.CheckIdentityTypeByValue((uint)race))
                && (professions == 0 || card.CheckIdentityTypeByValue((uint)professions)))
            : null;
        listCardRes?.Sort(Compare);
        return listCardRes is { Count: > 0 };
    }

    /// <summary>By what one can filter.</summary>
    /// <param name="type">One of <see cref="ChessProperty"/>.</param>
    public bool GetChessCardsPropByType(uint type, out List<uint>? values) => _dicChessCardsByProperty.TryGetValue(type, out values);

    /// <summary>Lets one filter by the synergies of this piece.</summary>
    public void InitChessmanCardRes(ChessCardRes card)
    {
        AddNew(_dicChessCardsByProperty.ListOf(ChessProperty.CHESS_RACE), card.Races);
        AddNew(_dicChessCardsByProperty.ListOf(ChessProperty.CHESS_PROFESSIONS), card.Professions);
    }

    static int Compare(ChessCardRes a, ChessCardRes b)
    {
        if (a.Quality != b.Quality)
            return a.Quality.CompareTo(b.Quality);
        var byRace = a.Races.FirstOrDefault().CompareTo(b.Races.FirstOrDefault());
        if (byRace != 0)
            return byRace;
        var byClass = a.Professions.FirstOrDefault().CompareTo(b.Professions.FirstOrDefault());
        return byClass != 0 ? byClass : a.CardResId.CompareTo(b.CardResId);
    }

    static void AddNew(List<uint> list, List<uint> values)
    {
        foreach (var value in values)
            if (!list.Contains(value))
                list.Add(value);
    }

    void Clear()
    {
        _cardResDict.Clear();
        HeroCards.Clear();
        _dicChessCardsByProperty.Clear();
        _dicChessCardsByLv.Clear();
        _dicChessCardsByQuality.Clear();
    }
}
