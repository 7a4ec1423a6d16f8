using System.Diagnostics;
using Mirevo.Client.App;
using Mirevo.Client.Popups;

namespace Mirevo.Desktop;

/// <summary>Messages for the player that come from outside the game. They stay on this machine.</summary>
sealed class Push
{
    readonly StoredFile<HostSettings> settings;

    public Push(DesktopHost host, StoredFile<HostSettings> settings)
    {
        this.settings = settings;
        host.On(HostCalls.registerPushSubscribe, (string topic) => { Change(topics => topics.Add(topic)); });
        host.On(HostCalls.unregisterPushSubscribe, (string topic) => { Change(topics => topics.Remove(topic)); });
    }

    void Change(Func<SortedSet<string>, bool> change)
    {
        if (change(settings.Value.Topics))
            settings.Save();
    }
}
