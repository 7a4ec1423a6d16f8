namespace Mirevo.Client.Lobby;

/// <summary>Keeps what the lobby shows of the members up to date.</summary>
sealed class TeamUpkeep(TeamManager team)
{
    const double StatusInterval = 5;
    const float DetailInterval = 3000;

    /// <summary>What the chat will say as soon as the player's name is known.</summary>
    readonly Dictionary<string, ETeamTipsMsgType> _untold = [];

    double _lastStatusCheck;

    bool HasCompany => team.HasTeam && team.Everybody.Count != 1 && HallState.IsInstanceActive;

    static bool IsTeamShown => HallMainState.IsInstanceActive || HallCreateRoomState.IsInstanceActive;

    /// <summary>The team comes next.</summary>
    static bool AreResultsShown => PvpStatusManager.Instance.pvpCombatSettlement != null;

    public void Update()
    {
        if (_untold.Count > 0)
            TellWhoseNameIsKnown();
        if (!HasCompany || !IsTeamShown && !AreResultsShown)
        {
            _lastStatusCheck = -StatusInterval; // who comes back from a match sees at once where the others are
            return;
        }
        if (Time.Real - _lastStatusCheck >= StatusInterval)
        {
            _lastStatusCheck = Time.Real;
            foreach (var id in team.Everybody)
                CheckStatus(id);
        }
        if (!IsTeamShown)
            return;
        foreach (var id in team.Everybody)
            if (!TeamManager.GetMemberIsAi(id) && !SelfPlayerInfo.IsSelf(id)
                && Util.OperateCD.IsOperate("RefreshTeamMemberDetail", DetailInterval, id))
                AskDetails(id);
    }

    public void TellInChat(string id, ETeamTipsMsgType type)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is { UserName.Length: > 0 })
            ChatMgr.Instance.AddTeamTipsMsgData(id, type);
        else
            _untold[id] = type;
    }

    void AskDetails(string id) => PlayerInfoManager.Instance.RequestPlayerDetailInfo(id,
        info => team.NotifyTeamMemberInfoChangeNotify(info?.UserId ?? id), isWait: false);

    void CheckStatus(string id)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is not { } info)
            return;
        if (SelfPlayerInfo.IsSelf(id))
        {
            info.Status = PLAYERSTATUS.Team;
            info.NotifyChange();
        }
        else
            PlayerInfoManager.Instance.ReqPlayerStatusInfo(id);
    }

    void TellWhoseNameIsKnown()
    {
        foreach (var (id, type) in _untold)
        {
            var isMember = team.HasTeam && team.IsInTeam(id);
            if (isMember && PlayerInfoManager.Instance.GetPlayerInfo(id, true) is not { UserName.Length: > 0 })
                continue;
            _untold.Remove(id); // allowed while going through a dictionary
            if (isMember)
                ChatMgr.Instance.AddTeamTipsMsgData(id, type);
        }
    }
}
