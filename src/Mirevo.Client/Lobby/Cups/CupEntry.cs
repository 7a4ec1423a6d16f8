namespace Mirevo.Client.Lobby;

/// <summary>Until when one can sign up, and what it takes.</summary>
public class CupEntry : UILink
{
    public Text CurRoundEnrollEndTimeText;
    public UICustomText EnrollCondText, RemainTimesCondText;

    readonly List<UICustomText> _conditions = [];
    TournamentPackInfo? _cup;

    public override void Initialize() => EnrollCondText.Node.SetActive(false);

    public void Show(TournamentPackInfo cup)
    {
        _cup = cup;
        CurRoundEnrollEndTimeText.Content = cup.TournamentTipsStr;
        List<(string Condition, string Progress)> conditions =
            cup.FirstClass is { } division ? [.. TournamentUtility.GetEnrollCondStrs(division)] : [];
        _conditions.ShowFor(conditions, EnrollCondText, EnrollCondText.Node.Parent!,
            static (line, text) => line.SetTextContent([text.Condition, text.Progress], null));
        RemainTimesCondText.Node.SetActive(cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Week);
        RemainTimesCondText.SetTextContent([Localization.GetText("Tournament_WeeklyMatch_TimesLetf_1"),
            $"<color=#FF9000>({cup.TournamentRemainJoinCount})</color>"], ExplainTimes);
    }

    void ExplainTimes()
    {
        if (_cup is { } cup)
            UIPopupDialog.Open1(Localization.GetText("Tournament_WeeklyMatchTimes_WindowTitle_1"),
                TournamentUtility.GetTournamentJoinTips(cup), Localization.GetText("Common_Ok"), null);
    }
}
