using System.Text.Json;
using Mirevo.Engine;
using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Sprites: one bundle for each folder of drawings, one with large pictures that are textures of their own, and the list that
/// tells the game where a name is found. What is shown at the very first lies open in the package.
/// </summary>
sealed class ArtStep : IContentStep
{
    const string Atlases = "art/atlas";
    const string Pictures = "art/pictures";
    const string Cards = "art/cards/names.txt";

    /// <summary>How the names of pictures begin that also lie open in the package, for the time before any bundle is read.</summary>
    const string Splash = "splash_";
    const string BundleFolder = "UI/Textures/";

    /// <summary>How much brighter a photograph of a backdrop must be.</summary>
    const float Backdrops = 1.55f;

    public void Plan(Build build)
    {
        var atlases = build.Sources.FoldersIn(Atlases)
            .Select(name => new SpriteFolder(build.Sources, $"{Atlases}/{name}", build.Faults)).ToArray();
        var pictures = new SpriteFolder(build.Sources, Pictures, build.Faults);
        foreach (var atlas in atlases)
            Add(build, atlas, "atlas 5", new AtlasPainter(atlas).Paint);
        Add(build, pictures, "pictures 1", writer => PaintPictures(pictures, writer));
        foreach (var name in atlases.Append(pictures).SelectMany(folder => folder.Undrawn))
            foreach (var known in (string[])[name.Name, name.Drawing])
                build.Sprites.TryAdd(known, new("", Vector2.One, default)); // it has been told: nobody who asks for it says so again
        AddList(build, [.. atlases, pictures]);
        foreach (var file in pictures.Files.Where(file => file.Name.StartsWith(Splash, StringComparison.Ordinal)))
            build.Package.Add($"splash/{file.Name}.png", Key.Of("splash 2", [file]), () => Drawing.PaintPng(file, SplashGround()));
        foreach (var line in build.Sources.Find(Cards)?.Lines() ?? [])
            build.Faults.Try(() => AddCard(build, SpriteName.Read(line)));
    }

    /// <summary>For messengers, which take no bundles, and in place of pictures from the network. A scene is photographed.</summary>
    static void AddCard(Build build, SpriteName card)
    {
        var scene = build.Sources.Find($"art/{card.Drawing}.scene");
        var file = scene ?? build.Sources.Find($"art/{card.Drawing}.svg")
            ?? throw card.Line.Fault("MC403", $"there is no drawing 'art/{card.Drawing}.svg', and no scene of that name");
        SourceFile[] sources = scene == null ? [file] : [file, .. build.Sources.Under("art/kit"), .. build.Sources.Under("art/models")];
        build.Package.Add($"splash/{card.Name}", Key.Of($"card 5 {card.Name} {card.Size}", sources), () =>
        {
            using IPainting drawing = scene == null ? new Drawing(file)
                : new ModelPhoto(new SourceFolder(build.Sources, "art/"), scene, Backdrops);
            using var bitmap = drawing.Paint(card.Size ?? drawing.Size);
            return card.Name.EndsWith(".jpg", StringComparison.Ordinal) ? Picture.From(bitmap).ToJpeg() : Picture.From(bitmap).ToPng();
        });
    }

    /// <summary>The game continues the ground of such a picture to all sides.</summary>
    static SKColor SplashGround()
    {
        var ink = (ByteColor)Palette.Of("ink");
        return new SKColor(ink.R, ink.G, ink.B);
    }

    static void Add(Build build, SpriteFolder folder, string step, Action<BundleWriter> paint)
    {
        var bundle = BundlePlan.NameOf(BundleFolder + folder.Name);
        foreach (var name in folder.Names)
            build.Faults.Try(() =>
            {
                if (!build.Sprites.TryAdd(name.Name, folder.InfoOf(name, bundle)))
                    throw name.Line.Fault("MC404", $"there are two sprites with the name '{name.Name}'");
            });
        build.Package.Add(new BundlePlan(bundle, Key.Of(step, folder.Files), [.. folder.Names.Select(name => name.Name)], [], paint));
    }

    static void PaintPictures(SpriteFolder folder, BundleWriter writer)
    {
        var files = folder.Names.AsParallel().AsOrdered().Select(name =>
        {
            if (name.View is not null)
                throw name.Line.Fault("MC401", "a picture is always shown whole: draw the part as a picture of its own");
            using var drawing = folder.Open(name);
            using var bitmap = drawing.Paint(name.Size ?? drawing.Size);
            return Picture.From(bitmap).ToPng();
        }).ToArray();
        for (var i = 0; i < files.Length; i++)
        {
            var name = folder.Names[i];
            var border = folder.BorderOf(name);
            writer.Add(name.Name, "texture", files[i], packed: false);
            writer.AddPart(name.Name, "picture", name.Name, [border.X, border.W, border.Z, border.Y]);
        }
    }

    static void AddList(Build build, SpriteFolder[] folders)
    {
        var lists = folders.ToDictionary(folder => folder.Name, folder => JsonSerializer.SerializeToUtf8Bytes(new
        {
            Mode = 0,
            ABName = BundlePlan.NameOf(BundleFolder + folder.Name),
            Sprites = folder.Names.Select(name => name.Name).Order(StringComparer.Ordinal),
            RefCount = 0,
        }));
        var key = Key.Of("atlas list 1", lists.Values.Select(Convert.ToHexString));
        build.Package.Add(new BundlePlan(BundlePlan.NameOf(BundleFolder + "atlasconfig"), key, lists.Keys, [], writer =>
        {
            foreach (var (name, json) in lists)
                writer.Add(name, "text", json);
        }));
    }
}
