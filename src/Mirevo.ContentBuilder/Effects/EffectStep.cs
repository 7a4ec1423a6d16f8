using Mirevo.Client.Assets;
using Mirevo.Client.Battle;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>All recipes of effects with their page of pictures, and a template for each name that the game asks for.</summary>
sealed class EffectStep : IContentStep
{
    const string Folder = "effects", Library = "Effect/Library", LibraryAsset = "effects";

    /// <summary>Pieces of a drawing that are as wide as this are the frames of its movement.</summary>
    const int FrameUnits = 64;

    public void Plan(Build build)
    {
        var files = new SourceFolder(build.Sources, "");
        var sources = build.Sources.Under(Folder).ToArray();
        if (sources.Length == 0)
            return;
        var key = Key.Of("effects 5", sources);
        var pictures = sources.Where(file => file.Path.EndsWith(".svg", StringComparison.Ordinal)).ToArray();

        // The recipes are read without their pictures first: that is enough to check them, and fast.
        var library = new FxLib(FxPage.Load(new Picture(1, 1),
            pictures.ToDictionary(file => file.Name, file => (0, (int)Drawing.SizeOf(file).X / FrameUnits))));
        files.Read(() => { library.ReadFolder(files, Folder); return true; });
        build.Package.Add(new BundlePlan(BundlePlan.NameOf(Library), key, [LibraryAsset], [], writer =>
        {
            var painted = new FxLib(FxPage.Build([.. pictures.Select(file => (file.Name, Paint(file)))]));
            painted.ReadFolder(files, Folder);
            writer.Add(LibraryAsset, "effects", painted.Write());
        }));

        var kinships = Kinship.In(build.Match);
        var templates = new List<EffectTemplate>();
        foreach (var name in library.Names)
            build.Faults.Try(() => templates.AddRange(files.Read(() => TemplatesOf(library, name, kinships).ToArray())));
        foreach (var template in templates)
            (build.Effects[template.Name], build.EffectSockets[template.Name]) =
                (template.ResourceKey, library.Get(template.Effect, template.Tone).Socket);
        templates.AddRange(templates.Where(template => LightEffects.KeyOf(template.ResourceKey) != template.ResourceKey)
            .Select(template => template with { IsLight = true }).ToArray());
        var templateKey = Key.Of("effect templates " + Key.EngineForm, key);
        foreach (var bundle in templates.GroupBy(template => LoaderKey.Of(template.ResourceKey).Bundle))
            build.Package.Add(new BundlePlan(bundle.Key, templateKey, [.. bundle.Select(template => template.Name)],
                [BundlePlan.NameOf(Library)], writer =>
                {
                    foreach (var template in bundle)
                        writer.Add(template.Name, "template", Write(template, library));
                }));
    }

    static IEnumerable<EffectTemplate> TemplatesOf(FxLib library, string name, Kinship[] kinships)
    {
        var plain = library.Get(name);
        foreach (var (ending, tone) in EffectTemplate.FormsOf(plain.Each, library.Tones.Keys, kinships))
        {
            var recipe = library.Get(name, tone);
            foreach (var own in recipe.Aliases.Prepend(name))
                yield return new EffectTemplate(own + ending, recipe.Folder, name, tone, recipe.IsInWindow);
        }
    }

    static byte[] Write(EffectTemplate template, FxLib library)
    {
        var root = template.IsInWindow ? TemplateTree.NewRect(template.Name) : TemplateTree.New(template.Name);
        if (template.IsInWindow)
            root.Layer = Layers.UI;
        var particles = root.Add<Particles>();
        (particles.Library, particles.Effect, particles.Tone, particles.IsLight) =
            (library, template.Effect, template.Tone, template.IsLight);
        if (template.IsThrown)
            Throw(root.Add<ParabolaMoveConfig>());
        return TemplateWriter.Write(root, _ => new AssetAddress(BundlePlan.NameOf(Library), LibraryAsset));
    }

    /// <summary>Across the whole table in less than a second, high above the pieces.</summary>
    static void Throw(ParabolaMoveConfig flight)
    {
        (flight.data.flySpeed, flight.data.flyASpeed) = (14, 10);
        (flight.data.minRotate, flight.data.maxRotate) = (60, 120);
        (flight.data.minInitSpeed, flight.data.maxInitSpeed) = (4, 6);
    }

    static Picture Paint(SourceFile file)
    {
        using var drawing = new Drawing(file);
        using var bitmap = drawing.Paint(drawing.Size * FxPage.CellSide / FrameUnits);
        return Picture.From(bitmap);
    }
}
