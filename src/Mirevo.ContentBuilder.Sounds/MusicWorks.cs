namespace Mirevo.ContentBuilder;

/// <summary>Tunes as files that the game plays. They take longest of all content, so they are made once for all checkouts.</summary>
sealed class MusicWorks(SoundLibrary library, Store store)
{
    const float Quality = .4f;

    public string KeyOf(Tune tune) => Key.Of("music 3",
        tune.SourceText.Concat(
            tune.Parts.SelectMany(part => library.Sounds.TryGetValue(part.Instrument, out var sound) ? library.TextOf(sound) : [])));

    public byte[] Make(Tune tune) => store.Get(KeyOf(tune), () =>
    {
        if (TuneCheck.FaultOf(new Melody(tune, library)) is { } tiring)
            throw tune.Fault(tiring);
        var sides = Composer.Render(tune, library);
        return TuneCheck.FaultOf(sides) is { } fault ? throw tune.Fault(fault) : OggFile.WriteLoop(sides, Quality);
    });
}
