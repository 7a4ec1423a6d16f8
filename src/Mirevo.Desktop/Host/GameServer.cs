using Mirevo.Client.Framework;
using Mirevo.LocalServer;

namespace Mirevo.Desktop;

/// <summary>The server that this machine's players play on: in this process, unless the command line names another one.</summary>
sealed class GameServer : IDisposable
{
    readonly LocalServerHost? local;

    /// <param name="address">Of a server elsewhere; null starts one here.</param>
    public GameServer(string? address, HostFolders folders, Action<string> log)
    {
        if (address == null)
            local = new LocalServerHost(new ServerOptions
            {
                DataFolder = folders.Server,
                ConfigFolder = Path.Combine(Utility.StreamingAssetsPath, "Config"),
                Log = log,
            });
        Address = address ?? local!.Address;
    }

    /// <summary>As host and port.</summary>
    public string Address { get; }

    /// <summary>A login without it is refused. A server elsewhere must not learn it.</summary>
    public string RunToken => local?.RunToken ?? "";

    public void DeleteAccount(string id) => local?.DeleteAccount(id);

    /// <summary>Tells the server that an order is paid, so that it delivers.</summary>
    /// <returns>False for an order that it does not know.</returns>
    public bool ConfirmPayment(string orderId) => local?.ConfirmPayment(orderId) ?? false;

    /// <summary>A mark that the server knows as this program's.</summary>
    public string Sign(string text) => local?.Sign(text) ?? "";

    public void Dispose() => local?.Dispose();
}
