using System.ComponentModel;
using System.Diagnostics;

namespace Mirevo.Desktop;

/// <summary>Notifies players who are in another window, for example when a match was found. Uses no external service.</summary>
sealed class Push
{
    readonly StoredFile<HostSettings> _settings;
    readonly Action<string> _log;
    bool _listens;

    public Push(DesktopHost host, StoredFile<HostSettings> settings, Action<string> log)
    {
        (_settings, _log) = (settings, log);
        host.On(HostCalls.registerPushSubscribe, (string topic) =>
        {
            Listen(); // the client subscribes again at every login
            Change(topics => topics.Add(topic));
        });
        host.On(HostCalls.unregisterPushSubscribe, (string topic) => Change(topics => topics.Remove(topic)));
    }

    void Listen()
    {
        if (!_listens)
            HallConnector.Instance.Network.RegisterMsgCallback(this);
        _listens = true;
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
            _log($"No notice on the desktop: {fault.Message}");
        }
    }

    void Change(Func<SortedSet<string>, bool> change)
    {
        if (change(_settings.Value.Topics))
            _settings.Save();
    }
}
