using System.ComponentModel;
using System.Diagnostics;

namespace Mirevo.Desktop;

/// <summary>Notifies players who are in another window, for example when a match was found. Uses no external service.</summary>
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
            Listen(); // the client subscribes again at every login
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

    /// <summary>Shows a desktop notification, if the system supports it.</summary>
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
