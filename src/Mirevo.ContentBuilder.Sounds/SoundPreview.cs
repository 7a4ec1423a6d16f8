namespace Mirevo.ContentBuilder;

/// <summary>One sound or piece of music as a WAV file, to listen to while one works on it.</summary>
static class SoundPreview
{
    public static byte[]? Render(SourceTree sources, string name)
    {
        var library = SoundLibrary.Of(sources);
        var tunes = Tune.AllIn(sources, library);
        if (library.Sounds.TryGetValue(name, out var sound))
            return WavFile.Write(SoundEffect.Render(sound, library, variation: 0));
        return tunes.FirstOrDefault(tune => tune.IsPlayed && tune.Name == name) is { } found
            ? WavFile.Write(Composer.Render(found, library)) : null;
    }
}
