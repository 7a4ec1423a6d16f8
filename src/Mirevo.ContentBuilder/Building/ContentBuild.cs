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

        Plan(new ArtStep(), new MatchStep(), new EffectStep(), new GraphStep(), new TextStep());
        // Scene objects are made on one thread only. They take as long as all the rest, which only refers to what was found above.
        Parallel.Invoke(
            () => Plan(new ModelStep(), new GlyphStep(), new BuiltInStep(), new TemplateStep(index)),
            () => Plan(new SoundStep(), new MapStep(), new BattleTableStep(), new TableStep(), new CodeTextStep(classes), new VideoStep(),
                new WordStep(), new ReferenceStep(), new GlobalStep(index), new BattlePartsStep(), new OwnTemplateStep(classes)));
        Plan(new ResourceStep());
        return faults.HasErrors ? 0 : package.Write();

        void Plan(params ReadOnlySpan<IContentStep> steps)
        {
            foreach (var step in steps)
                faults.Try(() => step.Plan(build));
        }
    }
}
