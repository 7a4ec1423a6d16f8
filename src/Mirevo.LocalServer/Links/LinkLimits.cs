namespace Mirevo.LocalServer.Links;

/// <summary>What one connection may do before it is closed. Every limit is far above what the client does.</summary>
static class LinkLimits
{
    public const int Connections = 16;
    /// <summary>Of these, for programs that haven't logged in yet.</summary>
    public const int Strangers = 6;
    public const int HeadLength = 32;
    /// <summary>An encrypted body; readable it has at most <see cref="CSTcpMsg.PackBufferLength"/> bytes.</summary>
    public const int BodyLength = CSTcpMsg.PackBufferLength + CsMsgCryptor.KeyLength;
    /// <summary>Entries of all lists of a request. Whoever has collected line-ups asks for up to 300.</summary>
    public const int ListLength = 512;
    /// <summary>Requests that wait because those before them take long.</summary>
    public const int Waiting = 1000;
    /// <summary>Bytes that wait because the other side doesn't read.</summary>
    public const int WriteQueue = 8 * 1024 * 1024;
    public const int UnreadableBodies = 3;
    public const int RequestRate = 60;
    /// <summary>Seconds of the request rate that may come at once.</summary>
    public const float RequestBurst = 3.4f;

    public static readonly TimeSpan FirstRequest = TimeSpan.FromSeconds(10);
    /// <summary>A lobby link is asked for a sign of life after half of it.</summary>
    public static readonly TimeSpan LobbySilence = TimeSpan.FromSeconds(60);
    /// <summary>Whoever hasn't answered by then, hangs: an idle player's program answers at once.</summary>
    public static readonly TimeSpan LobbyAnswer = TimeSpan.FromSeconds(40);
    public static readonly TimeSpan OtherSilence = TimeSpan.FromSeconds(15);
}
