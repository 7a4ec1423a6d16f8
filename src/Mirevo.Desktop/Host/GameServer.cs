using Mirevo.Client.Framework;
using Mirevo.LocalServer;

namespace Mirevo.Desktop;

/// <summary>
/// The server that this machine's players play on: in this process, unless the command line names another one. It gets ready while
/// the window opens.
/// </summary>
sealed class GameServer : IDisposable
{
    readonly string? address;
    readonly ServerOptions? options;
    readonly Task<LocalServerHost>? local;

    /// <param name="address">Of a server elsewhere; null starts one here.</param>
    public GameServer(string? address, HostFolders folders, Action<string> log)
    {
        this.address = address;
        if (address != null)
            return;
        options = new ServerOptions { DataFolder = folders.Server, ConfigFolder = Path.Combine(Utility.StreamingAssetsPath, "Config"), Log = log };
        local = Task.Run(() => new LocalServerHost(options));
    }

    /// <summary>As host and port. Waits until the server is ready.</summary>
    public string Address => address ?? Ready!.Address;

    /// <summary>Waits for it. None when the server is elsewhere.</summary>
    LocalServerHost? Ready => local?.GetAwaiter().GetResult();

    /// <summary>A login without it is refused. A server elsewhere must not learn it.</summary>
    public string RunToken => options?.RunToken ?? "";

    public void DeleteAccount(string id) => Ready?.DeleteAccount(id);

    /// <summary>Tells the server that an order is paid, so that it delivers.</summary>
    /// <returns>False for an order that it does not know.</returns>
    public bool ConfirmPayment(string orderId) => Ready?.ConfirmPayment(orderId) ?? false;

    /// <summary>A mark that the server knows as this program's.</summary>
    public string Sign(string text) => Ready?.Sign(text) ?? "";

    public void Dispose() => Ready?.Dispose();
}
