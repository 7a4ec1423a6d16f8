namespace Mirevo.Client.Lobby;

/// <summary>Keeps what the lobby shows of the members up to date.</summary>
public partial class TeamManager
{
    const double StatusInterval = 5;
    const float DetailInterval = 3000;

    /// <summary>What the chat will say as soon as the player's name is known.</summary>
    readonly Dictionary<string, ETeamTipsMsgType> _playerInfoCheckDic = [];

    double _preCheckMemberStatusTime;

    /// <summary>Somebody else is in the team, and the player can see it.</summary>
    bool IsTeamShown => HasTeam && MemberIds.Count != 1 && HallState.IsInstanceActive
        && (HallMainState.IsInstanceActive || HallCreateRoomState.IsInstanceActive);

    void OnUpdate()
    {
        ExpireInvitation();
        if (_playerInfoCheckDic.Count > 0)
            TellWhoseNameIsKnown();
        if (!IsTeamShown)
            return;
        if (Time.Real - _preCheckMemberStatusTime >= StatusInterval)
        {
            _preCheckMemberStatusTime = Time.Real;
            foreach (var id in MemberIds)
                CheckStatus(id);
        }
        foreach (var id in MemberIds)
            if (!GetMemberIsAi(id) && !SelfPlayerInfo.IsSelf(id) && Util.OperateCD.IsOperate("RefreshTeamMemberDetail" + id, DetailInterval))
                PlayerInfoManager.Instance.RequestPlayerDetailInfo(id, info => NotifyTeamMemberInfoChangeNotify(info?.UserId ?? id), isWait: false);
    }

    void CheckStatus(string id)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is not { } info)
            return;
        if (SelfPlayerInfo.IsSelf(id))
        {
            info.Status = PLAYERSTATUS.Team;
            info.NotifyChange();
        }
        else if (info.Status == PLAYERSTATUS.Pvp && (id == CaptainId || !IsReady(id)))
            PlayerInfoManager.Instance.ReqPlayerStatusInfo(id);
    }

    void TellInChat(string userId, ETeamTipsMsgType type)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(userId, true) is { UserName.Length: > 0 })
            ChatMgr.Instance.AddTeamTipsMsgData(userId, type);
        else
            _playerInfoCheckDic[userId] = type;
    }

    void TellWhoseNameIsKnown()
    {
        foreach (var (id, type) in _playerInfoCheckDic)
        {
            var isMember = HasTeam && IsInTeam(id);
            if (isMember && PlayerInfoManager.Instance.GetPlayerInfo(id, true) is not { UserName.Length: > 0 })
                continue;
            _playerInfoCheckDic.Remove(id); // allowed while going through a dictionary
            if (isMember)
                ChatMgr.Instance.AddTeamTipsMsgData(id, type);
        }
    }
}
