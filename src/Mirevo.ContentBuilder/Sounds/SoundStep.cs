using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Effects share a bundle per file, or per folder if their names have one; pieces of music and what is played like them have one each.
/// </summary>
sealed class SoundStep : IContentStep
{
    const string Music = "bgm";

    static readonly Dictionary<string, string> _sharedBundles = new() { ["ui"] = "Sound/UI", ["role"] = "Sound/Role" };

    public void Plan(Build build)
    {
        var library = new SoundLibrary();
        var files = build.Sources.Under(SoundLibrary.Folder, ".snd").ToArray();
        var made = files.ToDictionary(file => file, library.Read);
        foreach (var (file, sounds) in made)
        {
            if (_sharedBundles.TryGetValue(file.Name, out var shared))
                foreach (var folder in sounds.GroupBy(sound => Path.GetDirectoryName(sound.Name)!))
                    PlanEffects(build, library, folder.Key == "" ? shared : $"{shared}/{folder.Key}", [.. folder]);
            else if (file.Name == Music)
                foreach (var sound in sounds)
                    PlanEffects(build, library, $"Sound/Bgm/{sound.Name}", [sound]);
        }
        var works = new MusicWorks(library, build.Store);
        foreach (var tune in Tune.AllIn(build.Sources, library).Where(tune => tune.IsPlayed))
            build.Package.Add(new BundlePlan(BundlePlan.NameOf($"Sound/Bgm/{tune.Name}"), works.KeyOf(tune), [tune.Name], [],
                writer => writer.Add(tune.Name, "sound", works.Make(tune), packed: false)));
    }

    static void PlanEffects(Build build, SoundLibrary library, string bundle, IReadOnlyList<SoundRecipe> sounds)
    {
        var forms = sounds.SelectMany(
            sound => Enumerable.Range(1, sound.Variations).Select(number => (Sound: sound, Number: number, Key: KeyOf(sound, number))))
                .ToArray();
        build.Package.Add(new BundlePlan(BundlePlan.NameOf(bundle), Key.Of(bundle, forms.Select(form => form.Key)),
            [.. forms.Select(NameOf)], [], Fill));

        string KeyOf(SoundRecipe sound, int number) => Key.Of("effect 1", library.TextOf(sound).Append($"{number} of {sound.Variations}"));

        static string NameOf((SoundRecipe Sound, int Number, string Key) form) =>
            Path.GetFileName(form.Sound.Name) + (form.Number == 1 ? "" : $"~{form.Number}");

        void Fill(BundleWriter writer)
        {
            var waves = forms.AsParallel().AsOrdered().Select(form => build.Store.Get(form.Key, () => WavFile.Write(
                SoundEffect.Render(form.Sound, library, form.Sound.Variations == 1 ? 0 : form.Number)))).ToArray();
            for (var i = 0; i < forms.Length; i++)
                writer.Add(NameOf(forms[i]), "sound", waves[i], packed: false);
        }
    }
}
