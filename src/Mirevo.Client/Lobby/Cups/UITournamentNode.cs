/*
 * Shows a cup as a point with its name and state. UITournamentNodeData.Of works everything out
 * from the cup's first round and the server's time, and Init only draws the result.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A cup on the line of time.</summary>
public class UITournamentNode : UILink
{
    public Text TournamentNameText, TournamentStateText;
    public Image PointIcon;

    public void Init(UITournamentNodeData data)
    {
        TournamentNameText.Content = data.NameStr;
        TournamentStateText.Content = data.StateStr;
        TournamentStateText.Color = data.AllRoundIsEnd ? new ByteColor(0x9F, 0xB3, 0xBF) : new ByteColor(0xFF, 0xC9, 0x3C);
        PointIcon.SetSpriteDynamic(data.IsStarted ? "ui_check_on" : "ui_check_off");
    }
}

/// <param name="IsStarted">The first round has begun.</param>
/// <param name="AllRoundIsEnd">Nobody can begin it any more.</param>
public sealed record UITournamentNodeData(string NameStr, string StateStr, bool IsStarted, bool AllRoundIsEnd)
{
    /// <summary>Null for a cup without rounds.</summary>
    public static UITournamentNodeData? Of(TournamentPackInfo cup)
    {
        // Without a first class the round id falls back to 0; if no round is found, there is no
        // node data.
        if (cup.GetRoundPackInfoById(cup.FirstClass?.GetRoundIdByNum(1) ?? 0) is not { } round)
            return null;
        var (now, name) = (Util.GetSvrUtcTime(), TournamentUtility.GetTournamentName(cup.TournamentType));
        // Both limits are inclusive: for a round from 100 to 200, time 100 has begun and time 200
        // has ended.
        var (hasBegun, hasEnded) = (round.RoundBeginTime <= now, round.RoundEndTime <= now);
        if (hasBegun && !hasEnded)
            return new(name, Localization.GetText("Tournament_Championship_Progress_Running"), true, false);
        // Reached only before or after the first round. Cancellation is tested first, so a
        // cancelled cup says so even when its round is over, and counts as ended even when it
        // hasn't begun.
        return cup.IsCancel ? new(name, Localization.GetText("Tournament_Cancel_MailTitle"), hasBegun, true)
            : hasEnded ? new(name, "", true, true)
            : new(name, Localization.GetText("Tournament_Championship_Progress_Notice", Util.GetTimeRemain(round.RoundBeginTime - now)),
                false, false);
    }
}
