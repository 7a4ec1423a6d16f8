using System.Reflection;

namespace Mirevo.ContentBuilder;

static class ContentBuild
{
    /// <summary>How many files of the package changed.</summary>
    /// <param name="classes">Where window files find their classes.</param>
    public static int Run(SourceTree sources, FaultList faults, Store store, string target, params Assembly[] classes)
    {
        var package = new Package(target, faults);
        var build = new Build(sources, faults, store, package);

        var index = new ClassIndex(classes);

        // Later steps refer to what earlier ones have found.
        IContentStep[] steps =
        [
            new SoundStep(), new ArtStep(), new MatchStep(), new MapStep(), new EffectStep(), new BattleTableStep(), new ModelStep(),
            new GraphStep(), new TableStep(), new TextStep(), new CodeTextStep(classes), new VideoStep(), new WordStep(),
            new ReferenceStep(), new GlyphStep(), new BuiltInStep(), new GlobalStep(index), new TemplateStep(index), new ResourceStep(),
        ];
        foreach (var step in steps)
            faults.Try(() => step.Plan(build));
        return faults.HasErrors ? 0 : package.Write();
    }
}
