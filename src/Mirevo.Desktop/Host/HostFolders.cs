namespace Mirevo.Desktop;

/// <summary>Folders for the program's data.</summary>
sealed class HostFolders(string root)
{
    /// <summary>It need not be there yet.</summary>
    public static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Mirevo");

    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>The client's own folder. It deletes parts of it after every new build.</summary>
    public string Client => Made("client");

    public string Server => Made("server");
    public string Host => Made("host");
    public string Logs => Made("logs");

    /// <summary>What goes wrong, for players to read and send.</summary>
    public TextLog Errors => field ??= new(Path.Combine(Root, "logs", "error.log"));

    public string Usage => Made("usage");
    public string Feedback => Made("feedback");

    /// <summary>The player's folder for pictures of the game. Created when needed.</summary>
    public static string Pictures =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify),
            "Mirevo");

    string Made(string name) => Directory.CreateDirectory(Path.Combine(Root, name)).FullName;
}
