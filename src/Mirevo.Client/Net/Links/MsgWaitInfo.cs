namespace Mirevo.Client.Net;

/// <summary>A request waiting for its answer. All times are seconds of real time.</summary>
public class MsgWaitInfo
{
    public CSMsgID WaitMsgId;
    public ulong SeqID;
    /// <summary>The request has been written.</summary>
    public bool Send;
    /// <summary>0 or less waits forever.</summary>
    public float TimeOut = 5;
    /// <summary>When the wait began, then when the request was written.</summary>
    public double SendTime;
    public CSTcpMsg.Callback? Callback;
    /// <summary>Shows the player a message if the server answers with an error.</summary>
    public bool autoDiscernError = true;
    /// <summary>The request's number in the send queue; 0 if it was sent directly.</summary>
    public ulong MessageSendNum;
    /// <summary>The request uses the send queue.</summary>
    public bool WaitSend;
    public double StartWaitSendTime;
}
