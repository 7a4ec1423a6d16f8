namespace Mirevo.LocalServer.Features;

/// <summary>What some countries ask of their players: how old they are, and how to reach them.</summary>
sealed class AgeFeature(ServerOptions options) : Feature
{
    /// <summary>Matches a day, up to an age.</summary>
    static readonly PlayLimit[] _limits =
        [new() { Age = 7, Count = 0 }, new() { Age = 15, Count = 5 }, new() { Age = 17, Count = 10 }];

    public override void Register(Router router)
    {
        router.On<CSReqReportPlayerBirth, CSRspReportPlayerBirth>((account, request, _) =>
        {
            if (request.Birthday == 0 || request.Birthday > Calendar.Now(options.Clock)
                || account.Save.Base.Birthday is not 0 and var known && known != request.Birthday)
                return RESULT.Fail;
            account.Save.Base.Birthday = request.Birthday;
            return RESULT.Success;
        });
        router.On<CSReqReportInfoInput, CSRspReportInfoInput>((account, _, _) =>
        {
            account.Save.HasGivenContact = true;
            return RESULT.Success;
        });
    }

    /// <summary>
    /// Who hasn't told an age has no limit. Birthdays are the first midnight of a month, and where the player has moved to, that may be
    /// the evening before.
    /// </summary>
    public bool HasPlayedEnough(Account account) => options.HasAgeRules && account.Save.Base.Birthday is not 0 and var birthday
        && account.Save.Stat.CompetitionCntDaily >= PlayAge.MatchesAt(
            PlayAge.Of(Calendar.DateOf(birthday, options.Clock).AddDays(1), options.Clock.GetLocalNow().Date), _limits);

    public override void FillLogin(Account account, CSRspLogin login)
    {
        account.Save.Extra.CompleteInfoInput = account.Save.HasGivenContact || !options.HasAgeRules;
        if (options.HasAgeRules)
            login.ChannelFunction = new()
            {
                ForbiddenLogo = true, AgeJudge = true, InformationInput = true, GameRestrict = true, PlayLimits = { _limits },
            };
    }
}
