using System.ComponentModel;
using System.Diagnostics;
using Mirevo.Client.App;
using Mirevo.Client.Config;
using Mirevo.Client.Net;
using Mirevo.Engine;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.Desktop;

/// <summary>Calls players back who have gone to another window: a match has been found, a friend invites. Nothing comes from outside.</summary>
sealed class Push
{
    readonly StoredFile<HostSettings> settings;
    readonly Action<string> log;
    bool listens;

    public Push(DesktopHost host, StoredFile<HostSettings> settings, Action<string> log)
    {
        (this.settings, this.log) = (settings, log);
        host.On(HostCalls.registerPushSubscribe, (string topic) =>
        {
            Listen(); // the client asks at each login
            Change(topics => topics.Add(topic));
        });
        host.On(HostCalls.unregisterPushSubscribe, (string topic) => Change(topics => topics.Remove(topic)));
    }

    void Listen()
    {
        if (!listens)
            HallConnector.Instance.Network.RegisterMsgCallback(this);
        listens = true;
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvp)]
    void NtfPvp(CSTcpMsg msg) => Call("Host_MatchFound");

    [CsTcpMsgCallback(CSMsgID.NtfInviteJoinTeam)]
    void NtfInviteJoinTeam(CSTcpMsg msg) => Call("Host_Invited");

    void Call(string key)
    {
        if (Window.HasFocus)
            return;
        Window.CallPlayer();
        if (OperatingSystem.IsLinux())
            ShowOnDesktop(Localization.GetText(key));
    }

    /// <summary>Not every desktop has the program for it.</summary>
    void ShowOnDesktop(string text)
    {
        try
        {
            Process.Start(new ProcessStartInfo("notify-send", ["Mirevo", text]) { RedirectStandardError = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            log($"No notice on the desktop: {fault.Message}");
        }
    }

    void Change(Func<SortedSet<string>, bool> change)
    {
        if (change(settings.Value.Topics))
            settings.Save();
    }
}
