using System.Diagnostics;
using Mirevo.Benchmarks;
using Mirevo.Benchmarks.Start;

// dotnet run -c Release --project benchmarks/Mirevo.Benchmarks -- [group ...]
// Without names all groups run. Ends with 1 when a figure is beyond its limit.
//
// Where several groups run, one with such a figure runs again, and the second time counts: on a machine that others use too, one process in
// twenty is half as fast from beginning to end.

if (args is [EmptyProgram.Argument])
{
    EmptyProgram.Run();
    return 0;
}

var groups = typeof(IBenchmarkGroup).Assembly.GetTypes()
    .Where(type => type.IsAssignableTo(typeof(IBenchmarkGroup)) && !type.IsInterface)
    .Select(type => (IBenchmarkGroup)Activator.CreateInstance(type)!)
    .OrderBy(group => group.Name, StringComparer.Ordinal).ToList();

var chosen = args.Length == 0 ? groups : groups.Where(group => args.Contains(group.Name)).ToList();
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"There is no group of that name. Groups: {string.Join(", ", groups.Select(group => group.Name))}.");
    return 2;
}

if (chosen.Count > 1)
    return chosen.Max(group => Judge(group.Name));
Console.WriteLine(chosen[0].Name);
var report = new Report();
chosen[0].Run(report);
return report.Broken;

static int Judge(string group)
{
    var code = RunAlone(group);
    return code == Report.Beyond ? RunAlone(group) : code;
}

// One group would find the managers, the clock and the closed window of another.
static int RunAlone(string group)
{
    using var process = Process.Start("dotnet", [typeof(IBenchmarkGroup).Assembly.Location, group]);
    process.WaitForExit();
    return process.ExitCode;
}
