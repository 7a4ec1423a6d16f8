using System.Web;
using Mirevo.Client.Config;
using Mirevo.Client.Lobby;
using Mirevo.Client.Popups;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>Another program has started the game, with a team to join. Any program can do that, so the player is asked.</summary>
static class LaunchLink
{
    const int LongestLink = 1000;

    static readonly string[] known = ["teamId", "token", "scheme", "data"];

    /// <returns>What the client takes, as in a query; null for a link that is none.</returns>
    public static string? Read(string link)
    {
        if (link.Length > LongestLink)
            return null;
        var values = HttpUtility.ParseQueryString(link[(link.IndexOf('?') + 1)..]);
        var isWhole = values.AllKeys.All(key => known.Contains(key) && values.GetValues(key) is [var value] && value.All(IsPlain));
        return isWhole && uint.TryParse(values["teamId"], out _) ? string.Join('&', values.AllKeys.Select(key => $"{key}={values[key]}")) : null;
    }

    /// <summary>Asks as soon as the player stands in the lobby.</summary>
    /// <exception cref="FormatException">With a sentence for who wrote the link.</exception>
    public static void Offer(string link, DesktopHost host)
    {
        var launch = Read(link) ?? throw new FormatException("The link names no team that could be joined.");
        Frame.On(FrameStep.Input, Wait);

        void Wait()
        {
            if (!UIHallMain.IsVisable || UIPopupDialog.IsVisable)
                return;
            Frame.Off(FrameStep.Input, Wait);
            UIPopupDialog.OpenYesNo(null, Localization.GetText("Host_JoinTeam"), button =>
            {
                if (button == ButtonType.Yes)
                    host.Post("OnReceivePlatformRoomData", launch);
            });
        }
    }

    /// <summary>The client splits at these two.</summary>
    static bool IsPlain(char letter) => letter is not ('&' or '=') && !char.IsControl(letter);
}
