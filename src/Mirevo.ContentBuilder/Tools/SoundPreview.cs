namespace Mirevo.ContentBuilder;

/// <summary>One sound or piece of music as a WAV file, to listen to while one works on it.</summary>
static class SoundPreview
{
    public static byte[]? Render(SourceTree sources, string name)
    {
        var library = new SoundLibrary();
        foreach (var file in sources.Under("sounds", ".snd"))
            library.Read(file);
        var tunes = sources.Under("sounds", ".tune").Select(file => new Tune(file, sources, library)).ToArray();
        if (library.Sounds.TryGetValue(name, out var sound))
            return WavFile.Write(SoundEffect.Render(sound, library, variation: 0));
        return tunes.FirstOrDefault(tune => tune.IsPlayed && tune.Name == name) is { } found
            ? WavFile.Write(Composer.Render(found, library)) : null;
    }
}
