namespace Mirevo.ContentBuilder;

static class ContentBuild
{
    /// <summary>How many files of the package changed.</summary>
    public static int Run(SourceTree sources, FaultList faults, Store store, string target)
    {
        var package = new Package(target, faults);
        var build = new Build(sources, faults, store, package);
        foreach (var step in Steps()) faults.Try(() => step.Plan(build));
        return faults.HasErrors ? 0 : package.Write();
    }

    static IContentStep[] Steps() => [new SoundStep(), new ArtStep(), new TableStep(), new TextStep()];
}
