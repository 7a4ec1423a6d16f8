using System.Security.Cryptography;

namespace Mirevo.LocalServer.Routing;

/// <summary>
/// A request that costs something has a number of its own. If it comes again, because its answer got lost, it gets the same answer and
/// changes nothing. The answers are stored with what they tell, so a crash between both can't happen.
/// </summary>
sealed class GivenAnswers(SaveWriter saves)
{
    const int Most = 8;

    public RESULT Once(Account account, (CSReqBody Question, CSRspBody Answer) envelopes, IMessage response, Func<RESULT> handle)
    {
        var number = envelopes.Question.Once;
        if (number == 0)
            return handle();
        var request = SumOf(envelopes.Question);
        if (account.Save.Answers.FirstOrDefault(answer => answer.Question == number
            && (answer.Request == request || answer.Request.IsEmpty)) is { } given) // older saves have no sum
        {
            response.MergeFrom(given.Message);
            envelopes.Answer.IsKnown = given.Session != account.SessionId;
            return RESULT.Success;
        }
        var result = handle();
        if (result != RESULT.Success || !account.HasChanged && !saves.HasNews) // what changes nothing can be asked again
            return result;
        var answers = account.Save.Answers;
        answers.Add(new GivenAnswer
        {
            Question = number, Request = request, Session = account.SessionId, Message = response.ToByteString(),
        });
        if (answers.Count > Most)
            answers.RemoveAt(0);
        return result;
    }

    /// <summary>Only its place in the row differs when a request comes again.</summary>
    static ByteString SumOf(CSReqBody question)
    {
        var request = question.Clone();
        request.Seq = 0;
        return ByteString.CopyFrom(SHA256.HashData(request.ToByteArray()));
    }
}
