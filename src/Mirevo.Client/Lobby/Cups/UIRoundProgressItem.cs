/*
 * Draws one step in the row of a cup's rounds. Show compares the round's number with that of the
 * player's current round to choose bar, button and colours, and StateOf turns the same status into
 * a text. Both work without a current round, in which case no round counts as reached or past.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A round of a cup, and what the player has done there.</summary>
public class UIRoundProgressItem : UILink
{
    public Text NumText, NameText, StateText;
    public Image btnBg, Slider;
    public Node Current;

    public void Show(TournamentPackInfo cup, TournamentRoundPackInfo round)
    {
        // The round has to belong to a class of this cup, because the division is used below
        // without a check for null.
        var (status, division) = (cup.StatusInfo, cup.GetClassPackInfoById(round.BelongClass)!);
        var number = division.GetRoundNumByRoundId(round.Id);
        var isCurrent = status.CurRoundInfo == round;
        NumText.Content = $"{number}";
        NameText.Content = round.Name;
        // With round 2 as the current one, rounds 1 and 2 are reached and round 3 isn't.
        var isReached = status.CurRoundInfo is { } current && number <= division.GetRoundNumByRoundId(current.Id);
        Slider.Node.SetActive(number > 1);
        Slider.SetSpriteDynamic(isReached ? "ui_bar_gold" : "ui_bar");
        btnBg.SetSpriteDynamic(isCurrent ? "ui_btn_gold" : isReached ? "ui_btn_icon" : "ui_pill");
        Current.SetActive(isCurrent && !status.OutState && !status.IsFinishLastRound);
        StateText.Content = StateOf(status, division, round);
        StateText.Color = isCurrent ? new ByteColor(0x54, 0xD7, 0x0D) : new ByteColor(0xCB, 0xCB, 0xCB);
    }

    static string StateOf(TournamentStatusInfo status, TournamentClassPackInfo division, TournamentRoundPackInfo round)
    {
        var isPast = status.CurRoundInfo != null
            && division.GetRoundNumByRoundId(round.Id) < division.GetRoundNumByRoundId(status.CurRoundInfo.Id);
        // The current round counts as played once its last game is also the player's last one, and
        // the player has either joined the battle or missed the match.
        var isPlayed = status.CurRoundInfo == round && round.GetLastGameId() == status.LastGameId
            && (round.IsJoinBattle || status.HasMissedMatch);
        // Only a rank above 0 is shown as a result. Anything else reads as given up.
        if (isPast || isPlayed)
            return status.TryGetRoundSelfRank(round.Id, status.GroupIdx) is > 0 and var rank ? TextOf("End", rank) : TextOf("GiveUp");
        // What is left here besides the current round lies ahead of it, or there is no current
        // round at all.
        if (status.CurRoundInfo != round)
            return TextOf(status.OutState ? "Eliminate" : "Notice");
        return TextOf(TournamentUtility.JudgeRoundIsEnd(round, out _) && round.IsJoinBattle ? "GiveUp"
            : TournamentUtility.JudgeRoundIsBegin(round, out _) ? "Running" : "Notice");
    }

    static string TextOf(string state, params object[] values) =>
        Localization.GetText($"Tournament_Championship_Round_UITips_{state}_TipsContent", values);
}
