/*
 * Ranks a group of players and marks those who would go on. Open stores the players and the number
 * rising, then ShowPlayers filters, sorts and numbers them. It runs again when player infos are
 * updated, always from the stored list.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The player's group in a cup before they meet, by what they have won this month.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentRankPanel")]
[Until(Stay.Page)]
public class UITournamentRankPanel : UIClosableMenu<UITournamentRankPanel>
{
    public ScrollViewFiller scrollViewFiller;
    public RankRow temple;
    public Text textTips;

    List<RankData> _players = [];
    uint _rising;

    /// <param name="rising">How many of them will go on.</param>
    public static void Open(IEnumerable<RankData> players, uint rising)
    {
        ShowPopup();
        Instance._rising = rising;
        // A copy of its own, so later refreshes don't enumerate the caller's sequence again.
        Instance._players = [.. players];
        Instance.textTips.Content = Localization.GetText(rising > 0 ? "Tournament_Ranking_Favourites" : "Tournament_Ranking_Points");
        Instance.ShowPlayers();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        temple.Node.SetActive(false);
        Follow(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowPlayers);
    }

    void ShowPlayers()
    {
        scrollViewFiller.Template = temple.Node;
        // Players without a loaded name are left out before ranking, so places can shift once
        // names arrive. Ties in points are settled by MMR. With _rising 2, indexes 0 and 1 get
        // ranks 1 and 2 and are marked; the with copies leave _players unranked.
        scrollViewFiller.ItemsParams = _players.FindAll(static row => row.PlayerData is { UserName.Length: > 0 })
            .OrderByDescending(static row => row.TournamentPoint).ThenByDescending(static row => row.MMR)
            .Select((row, index) => row with { Rank = index + 1, IsRising = index < _rising }).ToList();
        scrollViewFiller.RefreshItems();
    }
}
