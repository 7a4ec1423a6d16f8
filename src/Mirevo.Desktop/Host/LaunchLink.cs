using System.Web;

namespace Mirevo.Desktop;

/// <summary>Handles links from other programs to join a team. Any program can send one, so the player is asked first.</summary>
static class LaunchLink
{
    const int LongestLink = 1000;

    static readonly string[] _known = ["teamId", "token", "scheme", "data"];

    /// <returns>The query for the client; null for an invalid link.</returns>
    public static string? Read(string link)
    {
        if (link.Length > LongestLink)
            return null;
        var values = HttpUtility.ParseQueryString(link[(link.IndexOf('?') + 1)..]);
        var isWhole = values.AllKeys.All(key => _known.Contains(key) && values.GetValues(key) is [var value] && value.All(IsPlain));
        return isWhole && uint.TryParse(values["teamId"], out _)
            ? string.Join('&', values.AllKeys.Select(key => $"{key}={values[key]}")) : null;
    }

    /// <summary>Asks the player once the lobby is open.</summary>
    /// <exception cref="FormatException">The link is invalid. The message is meant for its author.</exception>
    public static void Offer(string link, DesktopHost host)
    {
        var launch = Read(link)
            ?? throw new FormatException("The link has no valid team. Write it like \"?teamId=5&token=abc&scheme=arena\".");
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

    /// <summary>Rejects '&amp;' and '=', because the client splits the query at them.</summary>
    static bool IsPlain(char letter) => letter is not ('&' or '=') && !char.IsControl(letter);
}
