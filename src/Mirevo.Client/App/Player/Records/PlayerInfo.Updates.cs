namespace Mirevo.Client.App;

/// <summary>Requests newer values, which arrive later through <see cref="ChangeCallback"/>.</summary>
public partial class PlayerInfo
{
    /// <param name="bUpdate">Respects the minimum time between requests.</param>
    /// <returns>Whether a request will be sent.</returns>
    public bool CheckUpdateStatus(bool bUpdate) =>
        Ask(bUpdate, "Status", GlobalConfig.Instance.PlayerStatusDirtyItvl, PlayerInfoManager.Instance.ReqPlayerStatusInfo);

    /// <inheritdoc cref="CheckUpdateStatus"/>
    public bool CheckUpdateBaseInfo(bool bUpdate) =>
        Ask(bUpdate, "Base", GlobalConfig.Instance.PlayerBaseInfoDirtyItvl, PlayerInfoManager.Instance.ReqPlayerBaseInfo);

    /// <inheritdoc cref="CheckUpdateStatus"/>
    public bool CheckUpdateTournamentInfo(bool bUpdate) =>
        Ask(bUpdate, "Tournament", GlobalConfig.Instance.PlayerTournamentDirtyItvl, PlayerInfoManager.Instance.ReqTournamentInfo);

    bool Ask(bool bUpdate, string kind, float seconds, Action<string> request)
    {
        if (IsOwn || bUpdate && !Util.OperateCD.IsOperate(UserId + kind, seconds * 1000))
            return false;
        request(UserId);
        return true;
    }
}
