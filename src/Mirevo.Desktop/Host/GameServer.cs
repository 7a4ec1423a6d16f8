using Mirevo.LocalServer;

namespace Mirevo.Desktop;

/// <summary>
/// The server for this machine's players. Runs in this process unless the command line sets another one, and starts while
/// the window is opening.
/// </summary>
sealed class GameServer : IDisposable
{
    readonly string? address;
    readonly ServerOptions? options;
    readonly Task<LocalServerHost>? local;

    /// <param name="address">Address of another server; null starts one in this process.</param>
    public GameServer(string? address, HostFolders folders, Action<string> log, bool hasTutorial = false)
    {
        this.address = address;
        if (address != null)
            return;
        options = new ServerOptions { DataFolder = folders.Server, ConfigFolder = Path.Combine(Utility.StreamingAssetsPath, "Config"), Log = log, HasTutorial = hasTutorial };
        local = Task.Run(() => new LocalServerHost(options));
    }

    /// <summary>"host:port". Blocks until the server is ready.</summary>
    public string Address => address ?? Ready!.Address;

    /// <summary>Blocks until the server is ready. Null if it runs elsewhere.</summary>
    LocalServerHost? Ready => local?.GetAwaiter().GetResult();

    /// <summary>Required for every login to the local server. Never sent to other servers.</summary>
    public string RunToken => options?.RunToken ?? "";

    /// <summary>Everybody who has played on this machine's server, the latest first.</summary>
    public IReadOnlyList<SavedPlayer> Players => Ready?.Players ?? [];

    public void DeleteAccount(string id) => Ready?.DeleteAccount(id);

    /// <summary>Tells the server that an order has been paid, so that it delivers it.</summary>
    /// <returns>False for an unknown order.</returns>
    public bool ConfirmPayment(string orderId) => Ready?.ConfirmPayment(orderId) ?? false;

    /// <summary>Signs a text so that the server can verify it came from this program.</summary>
    public string Sign(string text) => Ready?.Sign(text) ?? "";

    public void Dispose() => Ready?.Dispose();
}
