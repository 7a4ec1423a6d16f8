namespace Mirevo.Client.Lobby;

/// <summary>Who takes part in a cup, or is in the player's group, with what they have won.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UITournamentRankPanel")]
[Until(Stay.Page)]
public class UITournamentRankPanel : UIClosableMenu<UITournamentRankPanel>
{
    public ScrollViewFiller scrollViewFiller;
    public RankRow temple;
    public Text title;

    List<RankData> _players = [];
    uint _rising;

    /// <param name="heading">Key of the title.</param>
    /// <param name="rising">How many of them go on.</param>
    public static void Open(string heading, IEnumerable<RankData> players, uint rising = 0)
    {
        ShowPopup();
        Instance._rising = rising;
        Instance.title.Content = Localization.GetText(heading);
        Instance._players = [.. players];
        foreach (var player in Instance._players)
            if (player.Number == 0)
                PlayerInfoManager.Instance.ReqTournamentInfo(player.UserId);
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
        scrollViewFiller.ItemsParams = _players.FindAll(static row => row.PlayerData is { UserName.Length: > 0 })
            .OrderByDescending(static row => row.TournamentPoint).ThenByDescending(static row => row.MMR)
            .Select((row, index) => row with { Rank = index + 1, IsRising = index < _rising }).ToList();
        scrollViewFiller.RefreshItems();
    }
}
