using System.Globalization;

namespace Mirevo.Client.Social;

/// <summary>A match that can be watched soon.</summary>
/// <param name="Ground">A picture of the game itself, as the icon.</param>
/// <param name="Featured">Null for a round of a cup.</param>
public record UISpectatorTournamentRItemData(long StartTime, string Title, string Detail, string Ground, string Icon,
    CSDTThirdPvpInfo? Featured = null)
{
    /// <summary>Such as 5/3.</summary>
    public string Date => Start.ToString("M/d", CultureInfo.InvariantCulture);

    /// <summary>Such as Sunday 9:05.</summary>
    public string Clock =>
        $"{Localization.GetText($"Activity_Week_{(Start.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)Start.DayOfWeek)}")} {Start.ToString("H:mm", CultureInfo.InvariantCulture)}";

    DateTime Start => Util.GetSvrDateTime(StartTime);

    public static UISpectatorTournamentRItemData Of(CSDTThirdPvpInfo match) =>
        new(match.PvpStartTime, Localization.GetText(match.Title), Localization.GetText(match.Content),
            UISpectatorTournamentLItem.PlainGround, UISpectatorTournamentLItem.PlainIcon, match);

    public static UISpectatorTournamentRItemData Of(TournamentRoundPackInfo round) =>
        new(round.RoundBeginTime, CfgDataMgr.Instance.GetSeasonInfoByID(SelfPlayerInfo.PlayerInfo.season.CurRankSeason, out var season)
            ? Localization.GetText("Spectator_Season3", season.Id) : "", Localization.GetText(round.RoundData.NoticeTitle),
            round.RoundData.Observebg, round.RoundData.Observeicon);
}
