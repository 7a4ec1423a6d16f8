namespace Mirevo.Client.Battle;

public sealed partial class NetFrameProcessor
{
    [CsTcpMsgCallback(CSMsgID.NtfPassThrough)]
    void OnPassThroughMsgCallback(CSTcpMsg msg) => _passThroughMsgQueue.Add(msg);

    [CsTcpMsgCallback(CSMsgID.NtfVisitPlayer)]
    void OnVisitPlayerMsgCallback(CSTcpMsg msg) => _otherMsgQueue.Add(msg);

    [CsTcpMsgCallback(CSMsgID.NtfPvpUpdateMsgrPos)]
    void OnChessPlayerMsgCallback(CSTcpMsg msg) => _otherMsgQueue.Add(msg);

    /// <summary>The server closes the match: nobody reconnects to it.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfPvpEnd)]
    void OnPvpEndNtf(CSTcpMsg msg)
    {
        DebugLogger.LogError("OnPvpEndNtf called");
        var battle = BattleConnector.Instance;
        battle.Network.UnregisterMsgCallback(this);
        battle.LoginParam = null;
        battle.Disconnect();
        _sendToServerQueue.Clear();
        _otherMsgQueue.Add(msg);
        Update();
        if (_otherMsgQueue.Count == 0)
            return;
        _otherMsgQueue.Clear(); // the match is still loading, and nothing more will come for it
        BattleState2.Instance.ProcessLeaveBattle();
    }

    static void Handle(CSTcpMsg msg)
    {
        switch (msg.Head.MsgId)
        {
            case CSMsgID.NtfPvpEnd:
                End(msg.Ntf.PvpEnd);
                break;
            case CSMsgID.NtfVisitPlayer when msg.Ntf.VisitPlayer is { } visit:
                Move((uint)visit.SrcPlayerIndex, CommandMoveChessPlayer.EMoveType.SwitchArea, new Vector2(visit.DestPlayerIndex, 0));
                break;
            case CSMsgID.NtfPvpUpdateMsgrPos when msg.Ntf.PvpUpdateMessengerPos is { } walk:
                if (walk.Pos is { } place && float.IsFinite(place.X) && float.IsFinite(place.Y))
                    Move((uint)walk.PlayerIndex, (CommandMoveChessPlayer.EMoveType)walk.Type, new Vector2(place.X, place.Y));
                break;
            default:
                Log.Error((msg.Head.MsgId == CSMsgID.NtfVisitPlayer ? "NTF_VISIT_PLAYER " : "NTF_PVP_UPDATE_MSGR_POS ") + Empty);
                break;
        }
    }

    /// <summary>The link is closed, so there is no match to stay in, whatever the news lacks.</summary>
    static void End(CSNtfPvpEnd? end)
    {
        if (end is null)
            Log.Error("NTF_PVP_END " + Empty);
        if (end?.CampResult?.Camp is not [var first, ..] camps)
        {
            BattleState2.Instance.ProcessLeaveBattle();
            return;
        }
        var result = new BattleResultData { WinCamp = first.Rank == 0 ? first.Camp : 0 };
        result.TeamResult.AddRange(camps);
        BattleState2.Instance.Fsm.EnterState(BattleEndState2.Name, result);
    }

    static void Move(uint player, CommandMoveChessPlayer.EMoveType type, Vector2 place)
    {
        if (type == CommandMoveChessPlayer.EMoveType.SwitchArea && (place.X < 0 || BattleLogicHelper.GetPlayer((uint)place.X) is null))
            return; // nobody lives there
        BattleLogicHelper.GetPlayer(player)?.battleAreaLogic.SelfChessPlayer?.ActionMoveType(type, place);
    }
}
