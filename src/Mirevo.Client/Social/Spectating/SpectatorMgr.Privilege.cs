namespace Mirevo.Client.Social;

public partial class SpectatorMgr
{
    const float LockTime = 5;

    /// <summary>Sets who can watch the player's matches.</summary>
    public void ReqSpectatorSetting(OBSERVEPRIVILEGE privilege, Action? callback)
    {
        UIScreenLock.Add(CSMsgID.ReqObservePrivilegeSet, LockTime, bShow: true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqObservePrivilegeSet, new CSReqObservePrivilege { ObservePrivilege = privilege }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqObservePrivilegeSet);
            if (msg == null)
                UIPopupTips.ShowTimeOut();
            else if (msg.Rsp?.ErrCode == RESULT.Success)
                SpectatorSetting = privilege;
            callback?.Invoke();
        });
    }
}
