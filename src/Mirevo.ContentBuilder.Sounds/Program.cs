using System.Diagnostics;
using Mirevo.ContentBuilder;

// Lays all music into the store, where the content builder finds it. What is wrong with a tune is told there, beside all other faults.
Process.GetCurrentProcess().PriorityClass = ProcessPriorityClass.BelowNormal; // the compiler is at work, and everybody waits for it
var sources = SourceTree.Read(args[0]);
var faults = new FaultList();
faults.Try(() =>
{
    var library = SoundLibrary.Of(sources);
    var works = new MusicWorks(library, new Store(Store.DefaultFolder));
    Tune.AllIn(sources, library).Where(tune => tune.IsPlayed).OrderByDescending(tune => tune.Seconds)
        .AsParallel().ForAll(tune => faults.Try(() => works.Make(tune)));
});
