using Mirevo.BindGen.Client;
using Mirevo.BindGen.Model;
using Mirevo.BindGen.Module;

// Mirevo.BindGen <battle-modules.json> module|client <folder>
if (args is not [var source, "module" or "client", var folder])
{
    Console.Error.WriteLine("Usage: Mirevo.BindGen <battle-modules.json> module|client <folder>");
    return 2;
}

var description = Description.Read(source);
var files = args[1] == "module" ? ModuleFiles.Write(description) : ClientFiles.Write(description);
Directory.CreateDirectory(folder);
foreach (var (name, code) in files)
    File.WriteAllText(Path.Combine(folder, name + ".g.cs"), code.ToString());
return 0;
