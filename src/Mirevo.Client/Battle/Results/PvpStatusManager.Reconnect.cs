namespace Mirevo.Client.Battle;

/// <summary>Leads the player back into a match that was interrupted.</summary>
public partial class PvpStatusManager
{
    /// <summary>The match to return to as soon as the lobby opens, and who was playing it.</summary>
    (string UserId, CSNtfPvpReconnect Match)? _reconnect;

    /// <summary>Called whenever the lobby opens.</summary>
    public void CheckPvpReconnect()
    {
        var waiting = _reconnect;
        _reconnect = null;
        if (waiting is var (userId, match) && SelfPlayerInfo.IsSelf(userId))
            Return(match);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpReconnect)]
    void OnNtfPVPReconnect(CSNtfPvpReconnect match)
    {
        _reconnect = null;
        if (OnlineState.IsInstanceActive)
            Return(match);
        else
            _reconnect = (SelfPlayerInfo.UserId ?? "", match);
    }

    static void Return(CSNtfPvpReconnect match) =>
        BattleConnector.Instance.Enter(new BattleLoginParam { BattleId = match.PvpId, SvrAddr = match.PvpTCPSvrAddr, ReconnectPvp = true });
}
