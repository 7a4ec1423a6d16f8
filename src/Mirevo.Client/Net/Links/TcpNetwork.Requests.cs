namespace Mirevo.Client.Net;

/// <summary>
/// Requests and their answers. A request is sent directly or through the send queue. Either way it waits for its
/// answer until that arrives, the time runs out or the link drops.
/// </summary>
public partial class TcpNetwork
{
    /// <summary>Shortest time between two queued messages.</summary>
    const float MsgSendInterval = 1f / 14;

    /// <summary>The server refused a request, and the player should be told why.</summary>
    public readonly Signal<RESULT> Refused = new();

    readonly IndexedQueue<MsgSendInfo> _sendQueue = new(8);
    readonly IndexedQueue<MsgWaitInfo> _waitQueue = new(64);
    readonly CSTcpMsgCallbackDict _msgCallbackDict = new();
    ulong _seqId;
    double _preSendMessageTime = -1;

    /// <summary>Calls the object's methods that are marked with <see cref="CsTcpMsgCallback"/>.</summary>
    /// <inheritdoc/>
    public Action RegisterMsgCallback(object handerObj)
    {
        _msgCallbackDict.RegisterMsgCallback(handerObj);
        return () => UnregisterMsgCallback(handerObj);
    }

    public void UnregisterMsgCallback(object handerObj) => _msgCallbackDict.UnregisterMsgCallback(handerObj);

    /// <summary>
    /// Queues a request, which stays there while the link is down. The callback gets null if no answer arrives.
    /// </summary>
    /// <param name="timeout">Seconds, starting now; 0 or less waits forever.</param>
    public void Send(CSTcpMsg msg, CSTcpMsg.Callback? callback, float timeout, bool autoDiscernError)
    {
        if (IsTooLong(msg, callback))
            return;
        var wait = AddWait(msg, callback, timeout, autoDiscernError);
        var send = new MsgSendInfo { Msg = msg, InitTime = wait.SendTime };
        _sendQueue.Push(send);
        wait.WaitSend = true;
        wait.StartWaitSendTime = wait.SendTime;
        wait.MessageSendNum = send.MessageNum;
        UpdateSend();
    }

    /// <summary>Sends a request without the queue. Works as soon as the socket is connected.</summary>
    public bool SendNow(CSTcpMsg msg, CSTcpMsg.Callback? callback, float timeout, bool autoDiscernError)
    {
        if (IsTooLong(msg, callback))
            return false;
        var number = AddWait(msg, callback, timeout, autoDiscernError).SeqID;
        if (HandleSendMsg(msg))
            return true;
        if (FindWait(number, default) is { } unsent)
            FailWait(unsent); // no answer would ever end it
        return false;
    }

    /// <summary>The link is up, and requests wait for their turn.</summary>
    public bool IsSending => _state == NetworkState.Active && _sendQueue.Count > 0;

    /// <summary>Some request has no answer yet.</summary>
    internal bool IsWaiting => _waitQueue.Count > 0;

    public bool IsWaittingMsg(CSMsgID id)
    {
        for (var i = 0; i < _waitQueue.Count; i++)
            if (_waitQueue[i].WaitMsgId == id)
                return true;
        return false;
    }

    /// <summary>Rejects messages that no server accepts, because the queue would try to send them forever.</summary>
    static bool IsTooLong(CSTcpMsg msg, CSTcpMsg.Callback? callback)
    {
        var size = msg.MessageBody?.CalculateSize() ?? 0;
        if (size <= CSTcpMsg.PackBufferLength)
            return false;
        Log.Error($"{msg.Head.MsgId} has {size} bytes and was not sent; {CSTcpMsg.PackBufferLength} are allowed.");
        callback?.Invoke(null);
        return true;
    }

    MsgWaitInfo AddWait(CSTcpMsg msg, CSTcpMsg.Callback? callback, float timeout, bool autoDiscernError)
    {
        _seqId = _seqId == ulong.MaxValue ? 1 : _seqId + 1;
        if (callback != null)
            msg.Req.Seq = _seqId;

        var wait = ObjectPool<MsgWaitInfo>.DefaultAlloc();
        wait.WaitMsgId = MsgField.ResponseId(msg.Head.MsgId);
        wait.SeqID = _seqId;
        wait.Send = wait.WaitSend = false;
        wait.Callback = callback;
        wait.TimeOut = timeout;
        wait.SendTime = Time.Real;
        wait.autoDiscernError = autoDiscernError;
        wait.MessageSendNum = 0;
        _waitQueue.Push(wait);
        return wait;
    }

    void UpdateSend()
    {
        while (Connected && _state == NetworkState.Active && _sendQueue.Count > 0)
        {
            if (Time.Real - _preSendMessageTime < MsgSendInterval || !HandleSendMsg(_sendQueue.Peek().Msg))
                return;
            _sendQueue.Pop();
            _preSendMessageTime = Time.Real;
        }
    }

    bool HandleSendMsg(CSTcpMsg msg)
    {
        if (!Connected)
            return false;
        msg.Head.ServerId = ServerId;
        if (!_msgProcessor.Write(msg))
            return false;
        if (msg.Head.MsgId != CSMsgID.ReqProbeNetDelay)
            DebugLogger.Log($"SendTcpMsg:{msg.Head.MsgId} time:{Util.GetSvrDateTime()}  GameTime:{Time.Real}");

        if (msg.Req.Seq != 0 && FindWait(msg.Req.Seq, default) is { } wait)
        {
            wait.Send = true;
            wait.SendTime = Time.Real;
        }
        return true;
    }

    /// <summary>Finds a request by its sequence number; without one, the oldest that waits for the message id.</summary>
    MsgWaitInfo? FindWait(ulong seqId, CSMsgID id)
    {
        for (var i = 0; i < _waitQueue.Count; i++)
        {
            var wait = _waitQueue[i];
            if (seqId != 0 ? wait.SeqID == seqId : wait.WaitMsgId == id)
                return wait;
        }
        return null;
    }

    void HandleMsg(CSMsgID id, ulong seqId, CSTcpMsg msg)
    {
        var wait = FindWait(seqId, id);
        var sent = wait?.SendTime ?? 0;
        if (wait != null)
            EndWait(wait, msg);
        _msgCallbackDict.HandleMessage(msg);
        if (wait != null)
            AddDelay(sent);
    }

    void FailWait(MsgWaitInfo wait)
    {
        var sent = wait.SendTime;
        Withdraw(wait.MessageSendNum);
        EndWait(wait, null);
        AddDelay(sent);
    }

    void EndWait(MsgWaitInfo wait, CSTcpMsg? msg)
    {
        _waitQueue.Remove(wait);
        var (callback, showError) = (wait.Callback, wait.autoDiscernError);
        wait.Callback = null;
        wait.RecycleToObjectPool();
        if (msg != null && showError && msg.Rsp.ErrCode != RESULT.Success)
            Refused.Invoke(msg.Rsp.ErrCode);
        try
        {
            callback?.Invoke(msg);
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
    }

    void AddDelay(double sent)
    {
        if (Time.Real > sent)
            _delay.Add((Time.Real - sent) * 1000);
    }

    /// <summary>Removes a request from the send queue once nobody waits for its answer.</summary>
    void Withdraw(ulong messageNum)
    {
        for (var i = 0; messageNum != 0 && i < _sendQueue.Count; i++)
        {
            if (_sendQueue[i].MessageNum != messageNum)
                continue;
            _sendQueue.RemoveAt(i);
            return;
        }
    }

    void CheckTimeOuts()
    {
        var now = Time.Real;
        FailWaits(now, static (wait, now) => wait.Send && wait.TimeOut > 0 && now - wait.SendTime > wait.TimeOut);
        FailWaits(now, static (wait, now) => wait.WaitSend && wait.TimeOut > 0 && now - wait.StartWaitSendTime > wait.TimeOut);
    }

    /// <summary>
    /// The link has dropped, so no answer will come. This includes requests without a callback: an old heartbeat that
    /// still seems to be waiting would stop the next connection from sending any.
    /// </summary>
    void FailWaits() => FailWaits(0, static (_, _) => true);

    void FailWaits(double now, Func<MsgWaitInfo, double, bool> test)
    {
        List<ulong>? failed = null;
        for (var i = 0; i < _waitQueue.Count; i++)
            if (test(_waitQueue[i], now))
                (failed ??= []).Add(_waitQueue[i].SeqID);
        if (failed == null)
            return;
        // Collect numbers, not objects: a callback may end other waits, whose pooled objects are then reused.
        foreach (var seqId in failed)
            if (FindWait(seqId, default) is { } wait)
                FailWait(wait);
    }
}
