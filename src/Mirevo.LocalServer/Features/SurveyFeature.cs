using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Keeps the answers to surveys beside the saves, a line for each survey.</summary>
sealed class SurveyFeature(Tables tables, EventState events, ServerOptions options) : Feature
{
    const int MostLetters = 200;

    public override void Register(Router router) =>
        router.On<CSReqSubmitQuestionnaire, CSRspSubmitQuestionnaire>(Take);

    public override void FillDay(Account account, CSRspLogin today) => today.Activity.Questionnaires.Add(For(account));

    IEnumerable<uint> For(Account account) =>
        from each in events.Of(account)
        from survey in tables.Surveys.Datas
        where survey.GroupID == each.Event.Row.Id && !each.Own.Record.Reward.ContainsKey(survey.ID)
        select survey.ID;

    RESULT Take(Account account, CSReqSubmitQuestionnaire request, CSRspSubmitQuestionnaire response)
    {
        if (tables.Surveys.Datas.FirstOrDefault(row => row.ID == request.ID) is not { } survey)
            return RESULT.QuestionnaireNoTarget;
        var own = events.Of(account).FirstOrDefault(each => each.Event.Row.Id == survey.GroupID).Own;
        if (own == null)
            return RESULT.QuestionnaireOutOffDate;
        if (own.Record.Reward.ContainsKey(survey.ID))
            return RESULT.QuestionnaireAnswered;
        var texts = request.Answers.SelectMany(static answer => answer.Contents).ToList();
        if (texts.TrueForAll(string.IsNullOrWhiteSpace) || texts.Exists(static text => text.Length > MostLetters))
            return RESULT.Fail;
        File.AppendAllText(Path.Combine(options.DataFolder, "surveys.jsonl"), request + "\n");
        own.Record.Reward.Add(survey.ID, 1);
        response.ID = survey.ID;
        response.Awards.Add(survey.Awards);
        account.Save.Give(survey.Awards);
        return RESULT.Success;
    }
}
