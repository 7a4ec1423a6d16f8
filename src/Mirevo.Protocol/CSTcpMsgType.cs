namespace Mirevo.Protocol;

/// <summary>Who speaks and why; a message id tells it by its thousand.</summary>
public enum CSTcpMsgType
{
    Invalid = 0,
    Request = 1,
    Response = 2,
    Notify = 3,
}
