using Mirevo.Desktop;
using Mirevo.Engine;

try
{
    var options = Options.Read(args);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Usage);
        return 0;
    }
    if (options.Drive != null) Device.DataFolder = Path.GetFullPath(options.Drive);
    using var window = new Window("Mirevo", options.Width, options.Height, visible: options.Shot == null);
    return options.Shot == null ? Game.Run(window, options) : Shot.Take(options);
}
catch (FormatException fault)
{
    Console.Error.WriteLine($"{fault.Message}\n\n{Options.Usage}");
    return 2;
}
catch (NoDisplayException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
