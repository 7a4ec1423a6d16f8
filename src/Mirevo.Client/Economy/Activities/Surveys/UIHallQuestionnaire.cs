/*
 * Leads the player through a survey, one page at a time. _page runs from -1, the first page, over
 * the indexes of the questions to Questions.Count, the page that sends. OnConfirm and
 * OnBtnLeftClick only pick a page. Turn stores it and asks for a redraw, and Show derives
 * everything on the screen from _page and the activity. The answers live in the SurveyQuestion
 * objects, so leafing back and forth loses none.
 */
namespace Mirevo.Client.Economy;

/// <summary>A survey: a first page, one for each question, and a last one that sends the answers.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallQuestionnaire")]
public class UIHallQuestionnaire : EventPage<CQuestionnaire>
{
    public Text TxtTitle, TxtConfirm, TxtProgress, TxtAwardCount;
    public Image ImgProgress;
    public Node BtnLeft, ImgAward;
    public ScrollView ScrollView;
    public UIQuestionnaireToggleItem UIToggleItem;

    readonly List<UIQuestionnaireToggleItem> _options = [];

    /// <summary>The pages before this one. Answers can lead past some.</summary>
    readonly Stack<int> _way = [];

    /// <summary>-1 is before the first question.</summary>
    int _page = -1;
    uint _survey;

    public override Action? ShowRuleClick =>
        static () => UIPopupRules.Show(Localization.GetText("Activity_Questionnaire_Title_3"), tips: Localization.GetText("Activity_Questionnaire_Tips_7"));

    /// <summary>
    /// With nothing left in _way this stays at the first page, so _page can't fall below -1.
    /// </summary>
    public void OnBtnLeftClick() => Turn(_way.TryPop(out var before) ? before : -1);

    public void OnConfirm()
    {
        if (Activity is not { Questions: { Count: > 0 } questions } activity)
            return;
        if (_page < questions.Count)
        {
            // Remembered before turning, so the way back leads here even if a jump skips pages.
            _way.Push(_page);
            var jump = _page < 0 ? 0 : questions[_page].Jump;
            // An id that no question has gives -1 as well, and then the next page follows. From
            // page 1, a jump to the question at index 4 opens page 4, while without a jump page 2
            // opens.
            var next = jump == 0 ? -1 : questions.ToList().FindIndex(question => question.Id == jump);
            Turn(next < 0 ? _page + 1 : next);
        }
        else if (questions.ToList()
            .FindIndex(static question => question is { IsRequired: true, IsAnswered: false }) is >= 0 and var missing)
            UIPopupDialog.Confirm(Localization.GetText("Activity_Questionnaire_Tips_8"), () =>
            {
                // Forgets the pages from the missing question on, or the way back would lead
                // forward. With -1, 0, 2, 4 in _way and 2 missing, 4 and 2 go and 0 is next.
                while (_way.TryPeek(out var last) && last >= missing)
                    _way.Pop();
                Turn(missing);
            });
        else
            activity.ReqQuestionnaires();
    }

    protected override void Show(CQuestionnaire activity)
    {
        // A redraw of the same survey keeps its page; another one starts over, since old indexes
        // mean nothing there.
        if (_survey != activity.QuestionnairesId)
        {
            (_survey, _page) = (activity.QuestionnairesId, -1);
            _way.Clear();
        }
        var questions = activity.Questions;
        // Null on the first page and on the last; isEnd tells them apart.
        var question = _page >= 0 && _page < questions.Count ? questions[_page] : null;
        var (isEnd, candy, answered) =
            (_page >= questions.Count, activity.AwardsHasCandyCount, questions.Count(static each => each.IsAnswered));
        TxtTitle.Content = question != null ? TitleOf(question)
            : isEnd ? Localization.GetText(candy > 0 ? "Activity_Questionnaire_Tips_2" : "Activity_Questionnaire_Tips_13")
            : Localization.GetText(candy > 0 ? "Activity_Questionnaire_Title_1" : "Activity_Questionnaire_Title_3") + '\n'
                + Localization.GetText("Activity_Questionnaire_Tips_1", questions.Count, questions.Count(static each => each.IsRequired));
        TxtConfirm.Content = Localization.GetText(question != null
            ? "Activity_Questionnaire_Tips_5" : isEnd ? "Activity_Questionnaire_Tips_4" : "Activity_Questionnaire_Tips_3");
        BtnLeft.SetActive(_page >= 0);
        ImgAward.SetActive(question == null && candy > 0);
        TxtAwardCount.Content = $"x{candy}";
        TxtProgress.Content = $"{answered}/{questions.Count}";
        // Without questions this is 0 / 1 rather than a division by zero.
        ImgProgress.FillAmount = (float)answered / Math.Max(1, questions.Count);
        ScrollView.Node.SetActive(question != null);
        if (question != null)
            _options.ShowFor([.. question.Options.Where(UIQuestionnaireToggleItem.IsShown)], UIToggleItem, ScrollView.Content!,
                (row, option) => row.Show(option, question.AnswerTo(option), answer => Answer(question, option, answer)));
    }

    static string TitleOf(SurveyQuestion question) =>
        $"{question.Text}{(question.IsRequired ? " *" : "")} {Localization.GetText(question.IsSingle ? "Activity_Questionnaire_Tips_9" : "Activity_Questionnaire_Tips_10")}";

    void Answer(SurveyQuestion question, QuestionnaireContent option, string answer)
    {
        if (!question.Answer(option, answer))
            UIPopupTips.Show(Localization.GetText("Activity_Questionnaire_Tips_12", question.Limit));
        // Needed after a refusal, too, so that the marks follow what the question holds. A single
        // choice also clears other rows.
        Redraw();
    }

    void Turn(int page)
    {
        _page = page;
        // Back to the top for a new page. Answering redraws without this, so the list stays where
        // it was.
        ScrollView.NormalizedPosition = Vector2.UnitY;
        Redraw();
    }
}
