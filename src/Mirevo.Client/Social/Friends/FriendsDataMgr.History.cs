namespace Mirevo.Client.Social;

public partial class FriendsDataMgr
{
    /// <summary>Sets who can see the player's match history.</summary>
    /// <param name="type">0 for nobody, 1 for followers, 2 for everyone.</param>
    public void ReqHistoryPvpShowPermission(int type)
    {
        var permission = type switch
        {
            0 => HISTORYPVPSHOWPERMISSION.ShowpermissionDenied,
            1 => HISTORYPVPSHOWPERMISSION.ShowpermissionFans,
            _ => HISTORYPVPSHOWPERMISSION.ShowpermissionAll,
        };
        Hall.Ask(new CSReqSetHistoryPvpShowPermission { Permission = permission },
            (CSRspSetHistoryPvpShowPermission answer) => SelfPlayerInfo.PlayerInfo.permission.ShowPvpHistory = answer.Permission,
            ended: _ => OnFriendDataChange.Invoke());
    }
}
