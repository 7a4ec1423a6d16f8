/*
 * Builds the localized season label, putting the number into the text unless CurRankSeason is 0.
 */
namespace Mirevo.Client.Lobby;

static class SeasonName
{
    /// <summary>Name of the current season.</summary>
    public static string Now => SelfPlayerInfo.PlayerInfo.season.CurRankSeason is var season and not 0
        ? Localization.GetText("SeasonPlay_33", season)
        : Localization.GetText("SeasonPlay_30");
}
