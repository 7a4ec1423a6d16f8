using Mirevo.Desktop;

try
{
    return Start(args);
}
catch (FormatException fault)
{
    Faults.Tell(fault);
    return 2;
}
catch (NoDisplayException fault)
{
    Faults.Tell(fault);
    return 1;
}
catch (Exception fault)
{
    Faults.TellEnd(fault);
    return 1;
}

// A method of its own: if a library is missing, the program can't even begin one that uses it.
static int Start(string[] args)
{
    var options = Options.Read(args);
    if (options.IsAnswered)
        Terminal.Join();
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Usage);
        return 0;
    }
    if (options.WantsVersion)
    {
        Console.WriteLine(AppUtil.GetAppVersionFull());
        return 0;
    }
    if (!Directory.Exists(Utility.StreamingAssetsPath))
    {
        Plea.Show($"The game's content is missing from {Utility.StreamingAssetsPath}. Please build or install the game again.");
        return 1;
    }
    if (options.Shot != null)
    {
        using var sample = new Studio(options);
        using var hidden = new Window("Mirevo", options.Width, options.Height, visible: false);
        return Shot.Take(options);
    }

    var folders = new HostFolders(options.DataFolder ?? HostFolders.Usual);
    using var only = InstanceLock.Take(folders);
    if (only == null)
    {
        Plea.Show($"The game is already running and using {folders.Root}. To start a second one, give it its own folder: --data <folder>");
        return 3;
    }
    Device.DataFolder = folders.Client;
    Faults.Keep(folders);
    Device.SaveMemory();
    HeadStart.Begin(folders);
    using var server = options.Show == null ? HostSetup.StartServer(options, folders) : null;
    using var window = new Window("Mirevo", options.Width, options.Height);
    if (options.Show == null)
        FirstPicture.Show();
    else
        Frame.Run();
    if (options.Frames == 1)
        return Game.TellTime();
    using var studio = options.Show == null ? null : new Studio(options);
    using var host = options.Show == null ? new HostSetup(options, folders, server) : null;
    return Game.Run(window, host, options);
}
