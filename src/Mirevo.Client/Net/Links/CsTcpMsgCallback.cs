namespace Mirevo.Client.Net;

/// <summary>
/// Marks a method that handles a message id on every link where its object is registered. The method takes what the packet carries, such
/// as a <see cref="CSNtfChat"/>, or the whole <see cref="CSTcpMsg"/>; it may handle several ids.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class CsTcpMsgCallback(CSMsgID msgId) : Attribute
{
    public CSMsgID MsgId { get; } = msgId;
}
