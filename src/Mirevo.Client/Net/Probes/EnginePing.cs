using System.Net.NetworkInformation;

namespace Mirevo.Client.Net;

/// <summary>One echo request, polled once per frame.</summary>
public sealed class EnginePing
{
    readonly Task<int> _answer;

    public EnginePing(string host) => _answer = Ask(host);

    public bool IsDone => _answer.IsCompleted;

    /// <summary>Milliseconds; −1 without an answer.</summary>
    public int Time => _answer.IsCompleted ? _answer.Result : -1;

    static async Task<int> Ask(string host)
    {
        try
        {
            using var ping = new Ping();
            var reply = await Task.Run(() => ping.SendPingAsync(host, IpAddressProbe.LongestWait)).ConfigureAwait(false);
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception failure) when (failure is PingException or ArgumentException or InvalidOperationException
            or PlatformNotSupportedException)
            {
                return -1;
            }
    }
}
