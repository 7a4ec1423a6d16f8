namespace Mirevo.Client.Social;

public partial class SpectatorMgr
{
    /// <summary>Sets who can watch the player's matches.</summary>
    public void ReqSpectatorSetting(OBSERVEPRIVILEGE privilege) =>
        Hall.Ask(new CSReqObservePrivilege { ObservePrivilege = privilege }, () => SpectatorSetting = privilege);
}
