namespace Mirevo.Client.Net;

/// <summary>A response that is awaited. All times are seconds of real time.</summary>
public class MsgWaitInfo
{
    public CSMsgID WaitMsgId;
    public ulong SeqID;
    /// <summary>The request has been written.</summary>
    public bool Send;
    /// <summary>0 or less waits without end.</summary>
    public float TimeOut = 5;
    /// <summary>When the wait began, then when the request was written.</summary>
    public double SendTime;
    public CSTcpMsg.Callback? Callback;
    /// <summary>Shows the player what a refusal means.</summary>
    public bool autoDiscernError = true;
    /// <summary>Names the request in the send queue; 0 when it was written at once.</summary>
    public ulong MessageSendNum;
    /// <summary>The request goes through the send queue, or went.</summary>
    public bool WaitSend;
    public double StartWaitSendTime;
}
