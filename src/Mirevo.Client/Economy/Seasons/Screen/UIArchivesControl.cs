namespace Mirevo.Client.Economy;

/// <summary>A player's figures of a season, one card for each kind of ranked match.</summary>
public class UIArchivesControl : UILink
{
    static readonly PVPMODE[] _modes = [PVPMODE.MirevoRank, PVPMODE.TeamBattleRank];

    /// <summary>Template of the cards.</summary>
    public UISeasonArchives UISeasonArchives;

    public Node Cards;

    readonly List<UISeasonArchives> _cards = [];

    public void Init(SeasonArchivesData season)
    {
        Node.SetActive(true);
        UISeasonArchives.Node.SetActive(false);
        _cards.ShowFor(_modes, UISeasonArchives, Cards, (card, mode) => card.Init(season, mode));
    }
}
