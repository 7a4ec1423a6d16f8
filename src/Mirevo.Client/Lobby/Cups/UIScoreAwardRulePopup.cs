/*
 * Lists how many points the places of a match earn, below the rules for that type of cup. PointsOf
 * finds the row of awards by way of the round, its first game and that game's first award id.
 * HasPoints and Open both rely on it, so Open does nothing exactly where HasPoints is false.
 */
namespace Mirevo.Client.Lobby;

/// <summary>How many points each place of a match gives.</summary>
[ResourceConfig("UI/Templates/Hall/Tournament/UIScoreAwardRulePopup")]
[Until(Stay.Page)]
public class UIScoreAwardRulePopup : UIClosableMenu<UIScoreAwardRulePopup>
{
    public Text RuleText;
    public UICustomText CustomText;

    readonly List<UICustomText> _lines = [];

    /// <summary>Whether matches give points.</summary>
    public static bool HasPoints(TournamentPackInfo cup) => PointsOf(cup) != null;

    /// <summary>Doesn't open where matches give no points.</summary>
    public static void Open(TournamentPackInfo cup)
    {
        if (PointsOf(cup) is not { } row)
            return;
        ShowPopup();
        var rules = new List<string>();
        // A monthly cup has rules of its own, and all other types share the second text.
        Localization.QueryTextByPrefix(cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Month
            ? "Tournament_Championship_RankReward_WindowContent" : "Tournament_Championship_PointsReward_WindowContent", rules);
        Instance.RuleText.Content = string.Join('\n', rules);
        // Ranges without awards are left out, so Awards[0] exists for each line.
        Instance._lines.ShowFor([.. row.RangeAwards.Where(static range => range.Awards.Count > 0)], Instance.CustomText,
            Instance.CustomText.Node.Parent!,
            static (line, range) => line.SetTextContent([$"{range.Min}", $"{range.Awards[0].Count}"], null));
    }

    /// <summary>Those of the round that is played, or of the first one.</summary>
    static TournamentAwardsData? PointsOf(TournamentPackInfo cup)
    {
        var round = cup.StatusInfo is { IsEnroll: true, CurRoundInfo: { } current }
            ? current : cup.GetRoundPackInfoById(cup.FirstClass?.GetRoundIdByNum(1) ?? 0);
        // A round or game that isn't found leads to an empty list of award ids instead of an
        // exception.
        var games = cup.GetGamesPackInfoById(round?.GetGameIdByNum(1) ?? 0)?.GamesData.TournamentGameAwardIds ?? [];
        return TournamentUtility.GetAwards(games.Take(1)).FirstOrDefault();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CustomText.Node.SetActive(false);
    }
}
