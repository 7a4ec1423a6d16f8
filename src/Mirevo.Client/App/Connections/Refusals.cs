/*
 * Turns the server's error code into text and shows it as a tip. Two codes have their own wording;
 * the rest get the general message for their number.
 */
namespace Mirevo.Client.App;

/// <summary>Tells the player why the server has refused a request.</summary>
static class Refusals
{
    const float ShowTime = 3;

    public static void Show(CSRspBody reply) => Show(reply.ErrCode);

    public static void Show(RESULT code)
    {
        var text = code switch
        {
            RESULT.NoAvailableTeamServer => Localization.GetText("Team_42"),
            RESULT.TeamDismissed => Localization.GetText("Team_3"),
            _ => GameUtil.GetErrorCodeMsg((uint)code),
        };
        // Without a text no tip opens.
        if (text != "")
            UIPopupTips.Show(text, ShowTime);
    }
}
