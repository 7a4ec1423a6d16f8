/*
 * Runs two stages of the login as coroutines. GetOtherWays loads the list of other routes into
 * NetworkProbeMgr; SelectBetterAddr then resolves the server's name and lets the prober pick an
 * address, which OnAddressProbe hands to HallConnector. Each path completes its stage, calls
 * DoLogin for another attempt, or leaves that to a callback.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;

namespace Mirevo.Client.App;

/// <summary>Finds the fastest way to the lobby server.</summary>
sealed class LoginAddress(LoginState login)
{
    /// <summary>
    /// Failed attempts so far; back to 0 when the player agrees to retry.
    /// </summary>
    int _getAccAddrTimes;
    /// <summary>
    /// Set when the player agrees to retry: if the download fails again, the local list is tried.
    /// </summary>
    bool _tagAccUseLocalFile;

    public IEnumerator GetOtherWays()
    {
        login.Window?.ShowLoginPrompt(() => Localization.GetText("Login_41") + " 1", false);
        var prober = NetworkProbeMgr.Instance;
        // With the list already loaded, or nowhere to download it from, the stage is complete at
        // once.
        if (prober.TagInited || CdnConfig.DefaultCdns.Length == 0)
        {
            OnGetOtherWays();
            yield break;
        }
        using var request = GateFile.Request(GateFile.OtherWays).Send();
        yield return request;
        if (request.Failure == WebFailure.None)
        {
            TakeOtherWays(request.Text);
            GateFile.Keep(GateFile.OtherWays, request.Bytes);
            OnGetOtherWays();
        }
        else if (_tagAccUseLocalFile)
        {
            // Cleared first, so the local list is tried once per consent.
            _tagAccUseLocalFile = false;
            if (TakeOtherWays(GateFile.GetLocalSvrCfgData(GateFile.OtherWays)))
                OnGetOtherWays();
            else
                RetryOtherWays();
        }
        else if (request.Status != 0)
        {
            // The network works but the list is missing: use the packaged one.
            prober.TagInited = true;
            // The result is ignored: the login goes on even without a usable list.
            TakeOtherWays(GateFile.GetLocalSvrCfgData(GateFile.OtherWays));
            login.Complete(eLoginStage.GetAccAddr);
        }
        else
        {
            PlatformBridge.Instance.SetDownloadFileFailed(request.Address, request.Error, request.Status);
            // The present failure isn't counted yet: with a MostFailures of 3, the first four
            // retry by themselves and the fifth asks the player.
            if (_getAccAddrTimes > GateFile.MostFailures)
                GateFile.AskToRetry(() =>
                {
                    (_getAccAddrTimes, _tagAccUseLocalFile) = (0, true);
                    login.DoLogin();
                });
            else
                RetryOtherWays();
        }
    }

    public IEnumerator SelectBetterAddr()
    {
        var hall = HallConnector.Instance;
        if (hall.TagUseYunCeng || hall.OriginalSvrAddr == "")
        {
            login.Complete(eLoginStage.SelectBetterAddr);
            yield break;
        }
        var host = hall.OriginalSvrAddr;
        // A numeric address needs no lookup.
        if (!IPAddress.TryParse(host, out _))
        {
            var lookup = Task.Run(() => Resolve(host)); // a name server may take seconds
            // Waiting frame by frame keeps the game running; Result then returns without blocking.
            yield return Wait.Until(() => lookup.IsCompleted);
            host = lookup.Result;
        }
        if (host == "")
        {
            // Connecting will fail on the same name, and tell the player.
            login.Complete(eLoginStage.SelectBetterAddr);
            yield break;
        }
        // A port that is no number gives way to the default.
        var port = int.TryParse(hall.OriginalSvrPort, out var known) ? known : HallConnector.DefaultPort;
        // The stage stays open until OnAddressProbe is called.
        NetworkProbeMgr.Instance.GetBetterAddress(host, port, 0, OnAddressProbe);
    }

    void RetryOtherWays()
    {
        _getAccAddrTimes++;
        login.DoLogin();
    }

    void OnGetOtherWays()
    {
        login.Complete(eLoginStage.GetAccAddr);
        login.Window?.ShowLoginPrompt(() => Localization.GetText("Login_42") + " 1", false);
    }

    static bool TakeOtherWays(string text)
    {
        if (text == "")
            return false;
        // Makes later calls of GetOtherWays skip the download.
        NetworkProbeMgr.Instance.TagInited = true;
        return RecordJson.ReadOver(text, NetworkProbeMgr.Instance.AccCfg);
    }

    void OnAddressProbe(string ip, int port)
    {
        // The original address stays the basis for probing, so this one is passed as not original.
        HallConnector.Instance.InitSvrAddrInfo($"{ip}:{port}", bOriginal: false);
        login.Complete(eLoginStage.SelectBetterAddr);
    }

    static string Resolve(string host)
    {
        try
        {
            var found = Dns.GetHostAddresses(host);
            // IPv4 is preferred: of an IPv6 and an IPv4 address, the second is taken. No address
            // at all gives "", as a failed lookup does.
            return $"{found.FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork) ?? found.FirstOrDefault()}";
        }
        catch (SocketException)
        {
            return "";
        }
    }
}
