using Google.Protobuf;

namespace Mirevo.Client.Battle;

/// <summary>
/// Takes the battle core's messages to a battle server and back. It listens from the moment it is made: what arrives before the core exists
/// waits for it.
/// </summary>
public sealed partial class NetFrameProcessor : IFrameProcessor
{
    const string Empty = "服务器传入的消息数据是空";

    readonly List<CSTcpMsg> _sendToServerQueue = [], _passThroughMsgQueue = [], _otherMsgQueue = [];

    public NetFrameProcessor() => BattleConnector.Instance.Network.RegisterMsgCallback(this);

    public void OnProcess(nint dataRef)
    {
        var message = new client_data_buf(dataRef, false);
        _sendToServerQueue.Add(new CSTcpMsg(CSMsgID.ReqPassThrough,
            new CSReqPassThrough { Data = ByteString.CopyFrom(message.ToArray()) }));
    }

    public void Update()
    {
        foreach (var message in _sendToServerQueue)
            BattleConnector.SendMsg(message, canRepeat: true);
        _sendToServerQueue.Clear();
        if (BattleWorld.s_isDispose || BattleWorld.instance?.cppCoreDefine is not { clientCore.swigCPtr: not 0 } context)
            return; // what comes meanwhile is for the next match
        Handle(_passThroughMsgQueue, FeedCore);
        if (context.presentationRoot.swigCPtr != 0)
            Handle(_otherMsgQueue, Handle);
    }

    public void VisitPlayer(int destPlayerIndex)
    {
        if ((BattleLogicHelper.HostPlayer ?? BattleLogicHelper.LockPlayer) is { } player)
            BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqVisitPlayer,
                new CSReqVisitPlayer { SrcPlayerIndex = (int)player.ID, DestPlayerIndex = destPlayerIndex }), canRepeat: true);
    }

    public void MoveChessPlayer(Vector2 targetPosition, uint type) => BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSetMsgrPos,
        new CSReqSetMessengerPos { Pos = new PositionFloat2D { X = targetPosition.X, Y = targetPosition.Y },
            Type = (MessengerMoveType)type }), canRepeat: true);

    public void Dispose() => BattleConnector.Instance.Network.UnregisterMsgCallback(this);

    /// <summary>A damaged message costs nothing but itself.</summary>
    static void Handle(List<CSTcpMsg> queue, Action<CSTcpMsg> take)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            try
            {
                take(queue[i]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Match");
            }
        }
        queue.Clear();
    }

    static void FeedCore(CSTcpMsg msg)
    {
        if (msg.Ntf.PassThrough is not { } message)
        {
            Log.Error(Empty);
            return;
        }
        using var bytes = new client_data_buf(message.Data.Span);
        BattleWorld.instance!.cppCoreDefine!.clientCore.onMessage(bytes);
    }
}
