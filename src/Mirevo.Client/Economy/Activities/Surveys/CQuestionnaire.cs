namespace Mirevo.Client.Economy;

/// <summary>The surveys that the server has for this player, one after another.</summary>
public class CQuestionnaire : CActivity
{
    const uint Candy = 1000;

    readonly PbResListHolder<QuestionnaireContentInfo, QuestionnaireContent> _contents = new("Config/resbin/QuestionnaireContentInfo.bin");
    readonly PbResListHolder<QuestionnaireInfo, QuestionnaireData> _surveys = new("Config/resbin/QuestionnaireInfo.bin");
    readonly List<uint> _offered = [];
    uint[] _answered = [];

    /// <summary>Of the current one, in their order. Without any, all surveys are answered.</summary>
    public IReadOnlyList<SurveyQuestion> Questions { get; private set; } = [];

    /// <summary>The current one; 0 if there is none.</summary>
    public uint QuestionnairesId { get; private set; }

    /// <summary>Candy for answering it.</summary>
    public uint AwardsHasCandyCount =>
        _surveys.Datas.FirstOrDefault(survey => survey.ID == QuestionnairesId)?.Awards.FirstOrDefault(
            static award => award.Id == Candy)?.Count ?? 0;

    public override int ATType => ActivityType.Questionnaire;
    public override uint AttachType => AttachTab.UIHallQuestionnaire;

    public override bool OpenUI() => Questions.Count > 0 && ShowATTime;

    public override void Login(CSRspLogin rsp)
    {
        base.Login(rsp);
        Offer(rsp.Activity);
    }

    public override void OnCountrySet(CSRspUserCountrySet rsp) => OfferMore(rsp.Activity);

    public override void OnPassDay(CSNtfPassDayBody ntf) => OfferMore(ntf.Activity);

    /// <summary>Sends the answers to all questions, also to those without any.</summary>
    public void ReqQuestionnaires()
    {
        var survey = QuestionnairesId;
        foreach (var question in Questions)
            foreach (var choice in question.Choices)
                Log.Info($"问卷提交答案 {question.Id} : {choice}");
        var answers =
            Questions.Select(static question => new AnswerData { Index = question.Id, Contents = { question.Answers.Distinct() } });
        Hall.Ask(new CSReqSubmitQuestionnaire { ID = survey, Answers = { answers } }, (CSRspSubmitQuestionnaire thanks) =>
        {
            ActivityManager.Instance.KeepCollected(GroupId, survey);
            Offer([.. _offered.Where(id => id != survey)]);
            Give(thanks.Awards);
            UIPopupTips.ShowLocalized("Activity_Questionnaire_Tips_14");
            ActivityManager.Instance.UpdateDataChgDlg();
        }, once: true);
    }

    protected override void Take(CSDTActivityGroup own) => _answered = [.. own.Record?.Reward.Keys ?? []];

    /// <summary>Nobody loses the answers to a survey that he has begun.</summary>
    void OfferMore(CSDTActivity? activity)
    {
        if (Questions.Count == 0)
            Offer(activity);
    }

    void Offer(CSDTActivity? activity) => Offer([.. (activity?.Questionnaires ?? []).Except(_answered)]);

    /// <summary>The first one in the table comes first.</summary>
    void Offer(IReadOnlyList<uint> ids)
    {
        _offered.Clear();
        _offered.AddRange(ids.Where(id => _surveys.Datas.Any(survey => survey.ID == id && survey.GroupID == GroupId)));
        QuestionnairesId = _contents.Datas.FirstOrDefault(row => _offered.Contains(row.Id))?.Id ?? 0;
        Questions = [.. _contents.Datas.Where(row => row.Id == QuestionnairesId && row.Id != 0).GroupBy(static row => row.QuestionId)
            .OrderBy(static rows => rows.Key).Select(static rows => new SurveyQuestion(rows.Key, rows))];
    }
}
