namespace Mirevo.Client.Social;

/// <summary>When the player may speak again, by channel.</summary>
sealed class ChatPauses
{
    /// <summary>Seconds until the player may try again.</summary>
    public const int AfterFailure = 6, AfterSilence = 10;

    /// <summary>By the server's clock.</summary>
    readonly Dictionary<EChatType, long> _until = [];

    /// <param name="nextSendTime">By the server's clock. Null if it hasn't answered.</param>
    public void Until(EChatType channel, long? nextSendTime) => _until[channel] = nextSendTime ?? Util.GetSvrUtcTime() + AfterSilence;

    /// <param name="seconds">From now on.</param>
    public void For(EChatType channel, long seconds) => _until[channel] = Util.GetSvrUtcTime() + Math.Max(0, seconds);

    /// <summary>Seconds.</summary>
    public int Left(EChatType channel) => (int)Math.Max(0, _until.GetValueOrDefault(channel) - Util.GetSvrUtcTime());

    public void Clear() => _until.Clear();
}
