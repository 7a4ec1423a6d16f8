/*
 * Sends the player's tournament requests through Hall.Ask and applies what comes back. Signing up,
 * starting again and collecting a reward work on the StatusInfo of the tournament found by its id
 * and lead to OnTournamentStatusChange, while the queries for players and room state only pass a
 * result to the caller's callback. Refusals of the first three go to Refuse, which tries the
 * tournament tips before the general messages.
 */
namespace Mirevo.Client.Social;

public partial class TournamentMgr
{
    /// <summary>Seconds for which the screen may be locked. What has a price or a prize is asked twice meanwhile.</summary>
    const float Patience = 5;

    /// <summary>Shows why something about a tournament was refused.</summary>
    /// <returns>Whether the code is one of those of tournaments.</returns>
    public bool HandleTournamentErrorCode(RESULT code)
    {
        // The number becomes the end of a text key, so TournamentNoJoin and TournamentNotEnroll
        // both give 7 and show Tournament_Tips_7. A code without an arm gives 0, which must stay
        // free as the sign for "not one of ours".
        var tip = code switch
        {
            RESULT.TournamentPvpRunning => 5,
            RESULT.TournamentPunish => 6,
            RESULT.TournamentNoJoin or RESULT.TournamentNotEnroll => 7,
            RESULT.TournamentWeedOut or RESULT.TournamentGotOut => 8,
            RESULT.TournamentRoundInvaild => 44,
            RESULT.TournamentRoundBeyondTime or RESULT.TournamentNotBegin => 9,
            RESULT.TournamentWrongRegion => 1,
            RESULT.TournamentEnrollNotEnd => 4,
            RESULT.TournamentNotEnd => 46,
            RESULT.TournamentEnrollNotBegin => 28,
            RESULT.TournamentClassNotExist => 27,
            RESULT.TournamentNotExist => 45,
            RESULT.TournamentAlreadyEnrolled => 30,
            RESULT.TournamentEnrollCountIsFull => 31,
            RESULT.TournamentJoinCountIsMax => 32,
            RESULT.TournamentCupIsHigh => 33,
            RESULT.TournamentCupIsLow => 34,
            RESULT.TournamentTicketNotSatisfied => 35,
            RESULT.TournamentHasBattleRoom => 42,
            RESULT.TournamentPointNoEnough => 23,
            RESULT.TournamentPointHasGet => 43,
            RESULT.TournamentClassCanceled => 36,
            _ => 0,
        };
        if (tip > 0)
            UIPopupTips.ShowLocalized($"Tournament_Tips_{tip}");
        return tip > 0;
    }

    public void ReqEnrollTournament(ulong id, ulong division) =>
        Hall.Ask(new CSReqEnrollTournament { TournamentId = id, ClassId = division }, (CSRspEnrollTournament answer) =>
        {
            // The price is booked whether or not the status below is written here.
            AwardConsumeHandler.Consume(answer.Consumes);
            if (!Hall.IsKnown && GetTournamentPackInfoById(id) is { } tournament)
            {
                // Learn overwrites the whole status, so both counts have to be read from the old
                // one first: with JoinGameCount 1 the record carries 2, while EnrollCount is
                // passed on unchanged. The player starts in the first round that the division
                // lists; 0 stands in when the division is unknown or lists none.
                var status = tournament.StatusInfo;
                status.Learn(new CSDTTournament
                {
                    Enroll = true,
                    EnrollClass = division,
                    JoinCount = status.JoinGameCount + 1,
                    EnrollCount = status.EnrollCount,
                    Round = tournament.GetClassPackInfoById(division)?.ClassData.TournamentRoundIds.FirstOrDefault() ?? 0,
                });
            }
            UIPopupTips.ShowLocalized("Tournament_Tips_2");
            // Learn raises no signal itself, so listeners would miss the sign-up without this.
            OnTournamentStatusChange.Invoke();
        }, Refuse, once: true, patience: Patience / 2);

    /// <summary>Leaves a tournament that is over for the player, who can sign up again then.</summary>
    public void ReqChallengeAgain(ulong id) => Hall.Ask(new CSReqChallengeAgain { TournamentId = id }, () =>
    {
        // Only the two counts survive. Sign-up, division, round, points and ranks are reset by
        // Learn, but JoinCount has to stay because TournamentRemainJoinCount subtracts it from the
        // limit.
        if (GetTournamentPackInfoById(id)?.StatusInfo is { } status)
            status.Learn(new CSDTTournament { JoinCount = status.JoinGameCount, EnrollCount = status.EnrollCount });
        OnTournamentStatusChange.Invoke();
    }, Refuse, once: true, patience: Patience / 2);

    /// <param name="points">That the reward is for.</param>
    public void ReqGetTournamentPointAward(ulong id, uint awardId, uint points) =>
        Hall.Ask(new CSReqTournamentPointAward { Id = id, AwardId = awardId, Num = points }, (CSRspTournamentPointAward answer) =>
        {
            AwardConsumeHandler.Give(answer.Award);
            // UpdateTournamentProgress notes the points once, even if told twice, and raises
            // OnTournamentStatusChange itself, so no Invoke follows here.
            GetTournamentPackInfoById(id)?.StatusInfo.UpdateTournamentProgress(points);
        }, Refuse, once: true, patience: Patience / 2);

    /// <summary>
    /// The names handed over are the keys of the answer's Players, copied into a new list.
    /// </summary>
    public void ReqGetEnrollPlayer(ulong id, ulong division, Action<List<string>> done) =>
        Hall.Ask(new CSReqGetEnrollPlayers { TournamentId = id, ClassId = division },
            (CSRspGetEnrollPlayers answer) => done([.. answer.Players.Keys]), patience: Patience);

    /// <summary>How it is with the room in which the player waits for a match.</summary>
    public void ReqGetTournamentRoomState(ulong id, Action<TeamState> done) =>
        Hall.Ask(new CSReqGetTNRoomState { TournamentID = id }, (CSRspGetTNRoomState room) => done(room.State), quiet: true);

    /// <summary>The answer is told by <see cref="RankDataMgr.RankDataUpdateDlg"/>.</summary>
    public void ReqGetSelfTournamentRankData() => RankDataMgr.Instance.ReqGetRankData(RANKTYPE.Tournament, "");

    /// <summary>
    /// Shows one message per refusal: the general one appears only if the code has no tournament
    /// tip.
    /// </summary>
    void Refuse(CSRspBody reply)
    {
        if (!HandleTournamentErrorCode(reply.ErrCode))
            Refusals.Show(reply.ErrCode);
    }
}
