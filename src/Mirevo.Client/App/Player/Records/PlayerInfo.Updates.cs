namespace Mirevo.Client.App;

/// <summary>Requests newer values, which arrive later through <see cref="ChangeCallback"/>.</summary>
public partial class PlayerInfo
{
    /// <param name="bUpdate">Respects the minimum time between requests.</param>
    /// <returns>Whether a request will be sent.</returns>
    public bool CheckUpdateStatus(bool bUpdate) => Ask(bUpdate, "PlayerStatus", GlobalConfig.Instance.PlayerStatusDirtyItvl,
        static id => PlayerInfoManager.Instance.ReqPlayerStatusInfo(id));

    /// <inheritdoc cref="CheckUpdateStatus"/>
    public bool CheckUpdateBaseInfo(bool bUpdate) => Ask(bUpdate, "PlayerBase", GlobalConfig.Instance.PlayerBaseInfoDirtyItvl,
        static id => PlayerInfoManager.Instance.ReqPlayerBaseInfo(id));

    /// <inheritdoc cref="CheckUpdateStatus"/>
    public bool CheckUpdateTournamentInfo(bool bUpdate) => Ask(bUpdate, "PlayerTournament", GlobalConfig.Instance.PlayerTournamentDirtyItvl,
        static id => PlayerInfoManager.Instance.ReqTournamentInfo(id));

    /// <summary>The player speaks, under this name. Whoever was known by another one, or as away or busy, is looked up again.</summary>
    public void HearFrom(string name)
    {
        if (UserName != "" && UserName != WithoutSpaces(name))
            CheckUpdateBaseInfo(false);
        if (playerStatusInfo is { Id.Length: > 0 } && !CanInvite)
            CheckUpdateStatus(true);
    }

    bool Ask(bool bUpdate, string kind, float seconds, Action<string> request)
    {
        if (IsOwn || bUpdate && !Util.OperateCD.IsOperate(kind, seconds * 1000, UserId))
            return false;
        request(UserId);
        return true;
    }
}
