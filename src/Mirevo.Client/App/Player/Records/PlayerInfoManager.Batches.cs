namespace Mirevo.Client.App;

/// <summary>Requests queued players in batches: one request of each kind at a time, with a pause between them.</summary>
public partial class PlayerInfoManager
{
    void OnUpdate()
    {
        var (now, config) = (Time.Real, GlobalConfig.Instance);
        if (_baseInfoIdTable.Count > 0 && now - _lastInfoReqTime > config.PlayerBaseInfoReqItvl && IsFree(CSMsgID.ReqPlayersBaseInfo))
        {
            _lastInfoReqTime = now;
            var request = new CSReqPlayersBaseInfo { Ids = { _baseInfoIdTable.Take(maxReqNum) } };
            HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPlayersBaseInfo, request), msg => RspPlayerBaseInfo(msg, request.Ids));
        }
        if (_statusIdTable.Count > 0 && now - _lastStatusReqTime > config.PlayerStatusReqItvl && IsFree(CSMsgID.ReqPlayersStatusInfo))
        {
            _lastStatusReqTime = now;
            var request = new CSReqPlayersStatusInfo { Ids = { _statusIdTable.Take(maxReqNum) } };
            HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPlayersStatusInfo, request), msg => RspPlayerStatus(msg, request.Ids));
        }
        if (_tournamentIdTable.Count > 0 && now - _lastTournamentReqTime > TournamentInterval && IsFree(CSMsgID.ReqPlayersTournamentInfo))
        {
            var request = new CSReqPlayersTournamentInfo { Ids = { _tournamentIdTable.Take(maxReqNum) } };
            HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPlayersTournamentInfo, request), msg => RspTournamentInfo(msg, request.Ids));
        }
    }

    /// <summary>
    /// A failure clears the queue. Whom the server doesn't know isn't asked for again by itself, or the place in the next batch would be
    /// lost.
    /// </summary>
    void RspPlayerBaseInfo(CSTcpMsg? msg, IEnumerable<string> asked)
    {
        if (msg?.Rsp is { ErrCode: RESULT.Success, PlayersBaseInfo.Info: { Count: > 0 } infos })
        {
            foreach (var info in infos)
                FillPlayerBaseInfo(info);
            _baseInfoIdTable.ExceptWith(asked);
            PlayerBaseInfoUpdateDlg.Invoke();
            return;
        }
        if (msg?.Rsp?.ErrCode == RESULT.NoAvailableSnsServer)
            UIPopupTips.Show(Localization.GetText("ErrorCode_63"));
        _baseInfoIdTable.Clear();
    }

    /// <inheritdoc cref="RspPlayerBaseInfo"/>
    void RspPlayerStatus(CSTcpMsg? msg, IEnumerable<string> asked)
    {
        if (msg?.Rsp is not { ErrCode: RESULT.Success, PlayersStatusInfo: { } answer })
            return;
        foreach (var status in answer.Info)
        {
            var info = Known(status.Id);
            (info.playerStatusInfo, info.LastLoginDeviceType) = (status, status.PlatFormType);
            info.NotifyChange();
        }
        _statusIdTable.ExceptWith(asked);
        OnPlayerStatusChange.Invoke();
    }

    void RspTournamentInfo(CSTcpMsg? msg, IEnumerable<string> asked)
    {
        _lastTournamentReqTime = Time.Real;
        if (msg?.Rsp is not { ErrCode: RESULT.Success, PlayersTournamentInfo: { } answer })
            return; // and ask again
        _tournamentIdTable.ExceptWith(asked);
        foreach (var points in answer.Infos)
            Known(points.Id).TournamenPoint = points.Score;
        PlayerBaseInfoUpdateDlg.Invoke();
    }

    static bool IsFree(CSMsgID request) => !HallConnector.Instance.Network.IsWaittingMsg(MsgField.ResponseId(request));
}
