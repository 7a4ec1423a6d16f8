namespace Mirevo.Client.Battle;

/// <summary>Numbers of the pages about line-ups, from <see cref="AttachTab"/>. The lobby's book and that of a match have their own.</summary>
/// <param name="Basis">The basic kinds of line-ups, and <paramref name="BasisStrategy"/> one of them.</param>
/// <param name="Strategy">Any other line-up.</param>
/// <param name="Hero">A hero of a line-up, and <paramref name="Synergy"/> a synergy.</param>
public sealed record LineUpTabs(uint Home, uint Basis, uint BasisStrategy, uint Strategy, uint Latest, uint Week, uint Official,
    uint History, uint Collection, uint Hero, uint Synergy)
{
    static readonly LineUpTabs _lobby = new(AttachTab.UIPicFormationRecommend, AttachTab.UIPicRecommendBasis,
        AttachTab.UIPicRecommendBasisStrategy, AttachTab.UIPicRecommendStrategy, AttachTab.UIPicRecommendLatest,
        AttachTab.UIPicRecommendWeek, AttachTab.UIPicRecommendOfficial, AttachTab.UIPicRecommendHistory,
        AttachTab.UIPicRecommendGetCollection, AttachTab.UIPicBookStrategyHero, AttachTab.UIPicBookStrategyRace);

    static readonly LineUpTabs _match = new(AttachTab.UIPicBattleFormationRecommend, AttachTab.UIPicBattleRecommendBasis,
        AttachTab.UIPicBattleRecommendBasisStrategy, AttachTab.UIPicBattleRecommendStrategy, AttachTab.UIPicBattleRecommendLatest,
        AttachTab.UIPicBattleRecommendWeek, AttachTab.UIPicBattleRecommendOfficial, AttachTab.UIPicBattleRecommendHistory,
        AttachTab.UIPicBattleRecommendGetCollection, AttachTab.UIPicBookBattleStrategyHero, AttachTab.UIPicBookBattleStrategyRace);

    /// <summary>Those of the book that can be opened now.</summary>
    public static LineUpTabs Here => OnlineState.InLobby ? _lobby : _match;

    /// <summary>What others have won with.</summary>
    public IReadOnlyList<uint> Others { get; } = [Latest, Week, Official];

    public IReadOnlyList<uint> Own { get; } = [History, Collection];

    /// <param name="book">The page with all line-ups.</param>
    public static LineUpTabs Of(uint book) => book == AttachTab.UIPicChessLineUp ? _lobby : _match;

    public bool IsList(uint tab) => Others.Contains(tab) || Own.Contains(tab);

    /// <summary>The lists between which one can change.</summary>
    public IReadOnlyList<uint> BesideOf(uint list) => Own.Contains(list) ? Own : Others;
}
