namespace Mirevo.LocalServer.Features;

/// <summary>
/// Whoever lets others down has to wait for the next match. Only where every kind of event runs: usually nobody but the computer is left
/// behind.
/// </summary>
sealed class PenaltyFeature(Tables tables, ServerOptions options) : Feature
{
    /// <summary>In seconds.</summary>
    const int Pause = 3 * 60;

    public override void Register(Router router) { }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        if (account.Save.Penalty != null)
            login.Punishment.Add(account.Save.Penalty);
    }

    public override void MatchEnded(Account account, PlayedMatch match)
    {
        if (match.Status.LeaveInAdvance && CanBeForbidden(match.Mode))
            Punish(account, PUNISHMENTBEHAVIOR.GiveUpAhead);
    }

    /// <summary>Inside a change of the account.</summary>
    public void Punish(Account account, PUNISHMENTBEHAVIOR reason)
    {
        if (!options.AllEvents)
            return;
        var penalty = account.Save.Penalty = new CSDTPunishment
        {
            Id = 1, Types_ = { PUNISHMENTTYPE.ForbidPlayGame }, Triggers = { reason }, ExecuteDeadline = Now + Pause,
        };
        account.Notify(CSMsgID.NtfNewPunishment, new CSNtfNewPunishment { Punishment = { penalty } });
    }

    /// <summary>A team hears who of it has to wait.</summary>
    public void TellWaiting(IReadOnlyCollection<Account> people)
    {
        var waiting = people.Where(account => EndOf(account) > Now).ToList();
        var news = new CSDTBriefPunishment
        {
            PunishmentDeadline = waiting.Max(EndOf),
            UserName = { waiting.Select(account => new CSDTPlayer { PlayerId = account.Id, UserName = account.Save.UsrName }) },
        };
        foreach (var account in people)
            account.Notify(CSMsgID.NtfPunishmentInfo, new CSNtfPunishmentInfo { Punishment = news });
    }

    public bool MustWait(Account account, PVPMODE mode) => CanBeForbidden(mode) && EndOf(account) > Now;

    long Now => Calendar.Now(options.Clock);

    static long EndOf(Account account) => account.Save.Penalty?.ExecuteDeadline ?? 0;

    bool CanBeForbidden(PVPMODE mode) => tables.Modes.Datas.Any(row => row.Mode == mode && row.CanForbidden);
}
