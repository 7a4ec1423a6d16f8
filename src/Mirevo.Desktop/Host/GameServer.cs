using System.Collections.Concurrent;
using Mirevo.LocalServer;

namespace Mirevo.Desktop;

/// <summary>
/// The server for this machine's players. Runs in this process unless the command line sets another one, and starts while
/// the window is opening.
/// </summary>
sealed class GameServer : IDisposable
{
    /// <summary>Nobody listens on this port.</summary>
    const string Nowhere = "127.0.0.1:9";

    readonly string? _address;
    readonly ServerOptions? _options;
    readonly Task<LocalServerHost>? _local;
    bool _isOver;

    /// <param name="address">Address of another server; null starts one in this process.</param>
    /// <param name="rules">See <see cref="ServerOptions.With"/>.</param>
    public GameServer(string? address, HostFolders folders, Action<string> log, bool hasTutorial = false, string? rules = null)
    {
        _address = address;
        if (address != null)
            return;
        _options = new ServerOptions { DataFolder = folders.Server, ConfigFolder = Path.Combine(Utility.StreamingAssetsPath, "Config"),
            Log = log, HasTutorial = hasTutorial, SendCode = (number, code) => Codes.Enqueue((number, code)) };
        if (rules != null)
            _options = _options.With(rules);
        _local = Task.Run(() => new LocalServerHost(_options));
        _local.ContinueWith(start => log($"The server can't start: {start.Exception!.GetBaseException()}"),
            TaskContinuationOptions.OnlyOnFaulted);
    }

    /// <summary>"host:port". Blocks until the server is ready. If it can't start, the player is told why and the game ends.</summary>
    public string Address
    {
        get
        {
            if ((_address ?? Ready?.Address) is { } known)
                return known;
            if (!UIPopupDialog.IsWaitingCallback(Leave))
                UIPopupDialog.Open1(Localization.GetText("Common_Prompt"),
                    Localization.GetText("Login_NoServer", [_local!.Exception!.GetBaseException().Message]),
                    Localization.GetText("Common_Close"), Leave);
            return Nowhere;
        }
    }

    /// <summary>Blocks until the server is ready. Null if it runs elsewhere, or can't start.</summary>
    LocalServerHost? Ready
    {
        get
        {
            try
            {
                return _local?.GetAwaiter().GetResult();
            }
            catch (Exception)
            {
                return null; // has been logged, and is told with the address
            }
        }
    }

    /// <summary>Required for every login to the local server. Never sent to other servers.</summary>
    public string RunToken => _options?.RunToken ?? "";

    /// <summary>Codes that it would have sent to phones, with the numbers.</summary>
    public ConcurrentQueue<(string Number, string Code)> Codes { get; } = [];

    /// <summary>Takes contact details; null if the server doesn't ask for them.</summary>
    public string? ContactService => _options is { HasAgeRules: true } ? Ready?.ContactService : null;

    /// <summary>Everybody who has played on this machine's server, the latest first.</summary>
    public IReadOnlyList<SavedPlayer> Players => Ready?.Players ?? [];

    public void DeleteAccount(string id) => Ready?.DeleteAccount(id);

    /// <summary>Tells the server that an order has been paid, so that it delivers it.</summary>
    /// <returns>False for an unknown order.</returns>
    public bool ConfirmPayment(string orderId) => Ready?.ConfirmPayment(orderId) ?? false;

    /// <summary>Signs a text so that the server can verify it came from this program.</summary>
    public string Sign(string text) => Ready?.Sign(text) ?? "";

    /// <summary>Whoever started it and the host may both end it.</summary>
    public void Dispose()
    {
        if (!_isOver)
            Ready?.Dispose();
        _isOver = true;
    }

    static void Leave(ButtonType _) => AppUtil.ForceExit();
}
