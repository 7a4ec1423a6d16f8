using System.Text.Json;

namespace Mirevo.Desktop;

/// <summary>A host with sample players, for pictures of windows that need one. Deletes its files afterwards.</summary>
sealed class Studio : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("mirevo-shot-");
    readonly HostSetup _host;

    public Studio(Options options)
    {
        var folders = new HostFolders(_folder.FullName);
        Device.DataFolder = folders.Client;
        var today = $"{DateTime.Now:yyyy-MM-dd}";
        File.WriteAllText(Path.Combine(folders.Host, "accounts.json"), JsonSerializer.Serialize(new AccountBook
        {
            Accounts =
            [
                new() { Label = "Marlow", LoginType = 1, PlayerName = "Marlow", Day = today, Minutes = 37 },
                new() { Label = "Living room", LoginType = 1, PlayerName = "Pim the Patient", Day = today, Minutes = 5 },
                new() { Label = "Guests", LoginType = 1 },
            ],
        }));
        _host = new HostSetup(options.WithoutServer(), folders);
        Log.Written += TellFault;
    }

    public static void ShowPlayers()
    {
        HostApi.Do(HostCalls.doLogin, 1, false);
        HostApi.Do(HostCalls.showUserCenter);
    }

    public static void ShowHelp() => HostApi.Do(HostCalls.helpOpen, "102938475", "Marlow", true);

    public static void ShowHelper()
    {
        ConfigManagerProcessor.LoadAllConfig();
        HostApi.Do(HostCalls.helpOpen, "102938475", "Marlow", false);
        Find("Question")!.Get<InputField>()!.Text = "Who is Kettleburn?";
    }

    /// <summary>The page exists only in debug mode, which would change the next pictures.</summary>
    public static void ShowMachine()
    {
        Debug(true);
        ShowHelp();
        Click("MenuMachine");
        Debug(false);
    }

    public static void ShowCashier() =>
        HostApi.Do(HostCalls.doPay, """{"product_name":"300 donuts","amount":"$4.99","app_order_id":"1","product_id":"2"}""");

    /// <summary>Presses a button, to get to another page.</summary>
    /// <param name="control">Name of a button on it.</param>
    public static void Click(string control) => Find(control)!.Get<Button>()!.OnClick.Invoke();

    public void Dispose()
    {
        Log.Written -= TellFault;
        _host.Dispose();
        _folder.Delete(recursive: true);
    }

    /// <summary>Prints errors of the shown object to the console.</summary>
    static void TellFault(LogKind kind, string text, string? trace)
    {
        if (kind >= LogKind.Error)
            Console.Error.WriteLine(trace ?? text);
    }

    static void Debug(bool isOn)
    {
        Utility.SavePersistentText("mirevo_debugconfig.txt", isOn ? "debug=true" : "");
        DebugConfig.Reload();
    }

    static Node? Find(string name) => Scenes.Roots.Select(root => Below(root, name)).FirstOrDefault(found => found != null);

    static Node? Below(Node node, string name) =>
        node.Name == name && node.ActiveInTree
            ? node : node.Children.Select(child => Below(child, name)).FirstOrDefault(found => found != null);
}
