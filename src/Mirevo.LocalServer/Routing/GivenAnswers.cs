namespace Mirevo.LocalServer.Routing;

/// <summary>
/// A request that costs something has a number of its own. If it comes again, because its answer got lost, it gets the same answer and
/// changes nothing. The answers are stored with what they tell, so a crash between both can't happen.
/// </summary>
static class GivenAnswers
{
    const int Most = 8;

    public static RESULT Once(Account account, (CSReqBody Question, CSRspBody Answer) envelopes, IMessage response, Func<RESULT> handle)
    {
        var number = envelopes.Question.Once;
        if (number == 0)
            return handle();
        if (account.Save.Answers.FirstOrDefault(answer => answer.Question == number) is { } given)
        {
            response.MergeFrom(given.Message);
            envelopes.Answer.IsKnown = given.Session != account.SessionId;
            return RESULT.Success;
        }
        var result = handle();
        if (result != RESULT.Success)
            return result;
        var answers = account.Save.Answers;
        answers.Add(new GivenAnswer { Question = number, Session = account.SessionId, Message = response.ToByteString() });
        if (answers.Count > Most)
            answers.RemoveAt(0);
        return result;
    }
}
