using System.Diagnostics;
using Mirevo.Client.Framework;
using Mirevo.ContentBuilder;
using Mirevo.Engine;

if (args is not ["build", var content, var target])
{
    Console.Error.WriteLine("mirevo-content build <content folder> <package folder>");
    return 2;
}

var clock = Stopwatch.StartNew();
var faults = new FaultList();
var store = new Store(Store.DefaultFolder);
var changed = ContentBuild.Run(SourceTree.Read(content), faults, store, target, typeof(PendingAttribute).Assembly, typeof(Node).Assembly);
foreach (var fault in faults.Sorted()) Console.WriteLine(fault);
if (faults.HasErrors) return 1;
if (changed > 0)
{
    store.Clean();
    Console.WriteLine($"Content: {changed} files made in {clock.Elapsed.TotalSeconds:0.0} s");
}
return 0;
