/*
 * Fills a row of the friend list with name, passport icon, picture and state. SetFillParam gets
 * the visit as its parameter and looks the player up in PlayerInfoManager; for a friend who is
 * offline, the time since the visit takes the place of the state.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A friend who has played a map.</summary>
public class MapFriendInfo : UILink, IScrollViewFillItem
{
    const long Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    public Node HeadPoint;
    public ScrollRoleText friendName;
    public Text time;
    public Image passPortIcon;

    UIHeadBoxItem? _head;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not VisitMapPlayer visit || PlayerInfoManager.Instance.GetPlayerInfo(visit.PlayerID) is not { } player)
            return;
        friendName.SetText(player.UserName);
        player.SetNamePassPortInfo(passPortIcon, friendName, -1, FontStyle.Bold);
        var state = player.GetStateDes(true);
        time.Content = state == Localization.GetText("Social_PlayerStatus_Offline")
            ? Localization.GetText("Workshop_Mapinfo_UIContent_10", Since(visit.VisitTime)) : state;
        UIHeadBoxItem.ShowAt(ref _head, HeadPoint)?.InitUI(player, () => UIHallMainPlayer.OpenUI(player));
    }

    /// <summary>
    /// Units are rounded down and the bounds are exclusive: 7300 seconds give 2 hours, while
    /// exactly 3600 still give 60 minutes. A visit ahead of the server's clock counts as 0 seconds.
    /// </summary>
    static string Since(long time) => (Util.GetSvrUtcTime() - time) switch
    {
        > Day and var seconds => Localization.GetText("Common_EXDay", seconds / Day),
        > Hour and var seconds => Localization.GetText("Common_EXHour", seconds / Hour),
        > Minute and var seconds => Localization.GetText("Common_EXMinute", seconds / Minute),
        var seconds => Localization.GetText("Common_EXSecond", Math.Max(0, seconds)),
    };
}
