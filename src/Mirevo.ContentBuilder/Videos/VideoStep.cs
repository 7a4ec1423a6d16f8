using System.Text;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Films, each in a bundle with its pictures. Any drawing of the game can be a layer.</summary>
sealed class VideoStep : IContentStep
{
    const string Folder = "videos", Art = "art/";

    public void Plan(Build build)
    {
        var drawings = build.Sources.Under("art", ".svg").Concat(build.Sources.Under(Folder, ".svg")).ToLookup(file => file.Name);
        foreach (var file in build.Sources.Under(Folder, ".vid"))
            build.Faults.Try(() => Plan(build, file, drawings));
    }

    static void Plan(Build build, SourceFile file, ILookup<string, SourceFile> drawings)
    {
        var files = new SourceFolder(build.Sources, "");
        var (pictures, sizes) = (new Dictionary<string, SourceFile>(), new Dictionary<string, Vector2>());
        var (needs, text) = (new HashSet<string>(), file.Text);
        var lines = files.Read(() =>
        {
            var read = RecipeLine.ReadAll(files, file.Path);
            var film = new StoryboardReader(FindPicture, static name => Sound.Silence(.1f, name)).Read(read);
            foreach (var (picture, _, size) in film.Layers)
                sizes[picture.Name] = Vector2.Max(sizes.GetValueOrDefault(picture.Name), size);
            foreach (var line in read)
                if (line[0] == "say" && build.Texts.Values.All(table => table.Find(line[2]) == null))
                    throw line.Fault($"there is no text '{line[2]}'");
            return read;
        });
        foreach (var line in lines)
        {
            if (line[0] != "sound")
                continue;
            var bundle = line[2].Split(':')[0];
            needs.Add(BundlePlan.NameOf(bundle));
            text = text.Replace($" {bundle}:", $" {BundlePlan.NameOf(bundle)}:");
        }

        build.Package.Add(new BundlePlan(BundlePlan.NameOf($"Video/{file.Name}"), Key.Of("video 3", [file, .. pictures.Values]),
            [file.Name], needs, writer =>
            {
                foreach (var (name, drawing) in pictures)
                    writer.Add(name, "texture", Drawing.PaintPng(drawing, sizes[name]), packed: false);
                writer.Add(file.Name, "video", Encoding.UTF8.GetBytes(text));
            }));

        Texture? FindPicture(string name)
        {
            if (drawings[name].FirstOrDefault() is not { } drawing)
                return null;
            pictures[name] = drawing;
            return new Texture(1, 1) { Name = name };
        }
    }
}
