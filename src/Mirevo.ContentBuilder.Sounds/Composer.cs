/*
 * Renders a tune to two channels that can repeat without a gap. Render takes the notes from Score,
 * lets SampleOf reduce each to the sample it needs, synthesizes the distinct samples and places
 * them with Add. Each note goes to a dry pair and, by its line's settings, to room and echo pairs,
 * whose effects are mixed back into the dry one. Whatever passes the end must wrap round, in Add
 * as in the effects.
 */
namespace Mirevo.ContentBuilder;

/// <summary>Plays the notes of a tune into a stereo loop.</summary>
static class Composer
{
    const double Top = 12000;

    public static float[][] Render(Tune tune, SoundLibrary library)
    {
        var length = (int)(tune.Seconds * Synth.Rate);
        var synth = new Synth(library);
        var notes = Score.NotesOf(tune, library).Where(note => note.Part.Layer <= tune.Mix)
            .Select(note => (Note: note, Sample: SampleOf(note, library))).ToList();
        // Samples render in parallel on one shared synth, so its Render must not keep state
        // between calls.
        var waves = notes.Select(note => note.Sample).Distinct().AsParallel()
            .ToDictionary(sample => sample,
                sample => synth.Render(sample.Sound, Pitch.Hertz(sample.Pitch), sample.Hold / 1000.0, sample.Variation));

        float[][] dry = Pair(length), room = Pair(length), echo = Pair(length);
        foreach (var (note, sample) in notes)
        {
            var line = note.Part.Line;
            // Pan runs from -1 to 1 and becomes an angle from 0 to a quarter turn: -1 is left
            // only, 0 gives both sides about .71, so the power stays equal across the range.
            double angle = (line.Value("pan", 0) + 1) * Math.PI / 4, volume = line.Value("vol", .5) * note.Force;
            float left = (float)(Math.Cos(angle) * volume), right = (float)(Math.Sin(angle) * volume);
            float toRoom = (float)line.Value("room", .25), toEcho = (float)line.Value("echo", 0);
            Add(dry, waves[sample], note.Start, left, right);
            if (toRoom > 0)
                Add(room, waves[sample], note.Start, left * toRoom, right * toRoom);
            if (toEcho > 0)
                Add(echo, waves[sample], note.Start, left * toEcho, right * toEcho);
        }
        // Echo comes before reverb because the repeats also feed the room, at .4.
        var repeats = Room.Echo(echo[0], echo[1], tune.EchoTime, .35, loop: true);
        Mix(dry, repeats, 1);
        Mix(room, repeats, .4f);
        Mix(dry, Room.Reverb(room[0], room[1], tune.RoomTime, 1, loop: true), 1);
        foreach (var side in dry)
            Filter.Round(side, Top, loop: true);
        // Comes last, so that the level is set on the complete mix.
        Loudness.Set(dry, tune.Loud, music: true);
        return dry;
    }

    /// <summary>Equal notes are rendered once. Only instruments with a release care how long a note is held.</summary>
    static (SoundRecipe Sound, int Pitch, int Hold, int Variation) SampleOf(TuneNote note, SoundLibrary library)
    {
        var sound = library.Sounds.GetValueOrDefault(note.Part.Instrument)
            ?? throw note.Part.Line.Fault($"no sound '{note.Part.Instrument}'");
        // Without a release the hold is 0, so notes of different lengths share one sample.
        var isHeld = sound.Layers.Exists(layer => layer.Value("env", 0, 3) > 0);
        var kinds = (int)sound.Head.Value("vary", 0);
        // Seeded by part name and start in milliseconds, so a tune renders the same each time. 0
        // means no variation; with "vary" 3, a draw of 0 gives 1 + (int)1.5 = 2.
        var kind = kinds == 0 ? 0 : 1 + (int)((new Dice(note.Part.Name, (int)(note.Start * 1000)).Next() + 1) / 2 * kinds);
        return (sound, note.Pitch, isHeld ? (int)(note.Length * 1000) : 0, kind);
    }

    static float[][] Pair(int length) => [Samples.Silence(length), Samples.Silence(length)];

    static void Mix(float[][] to, (float[] Left, float[] Right) from, float volume)
    {
        Samples.Mix(to[0], from.Left, volume);
        Samples.Mix(to[1], from.Right, volume);
    }

    /// <summary>Notes that pass the end go on at the beginning, so the loop has no seam.</summary>
    static void Add(float[][] to, float[] wave, double start, float left, float right)
    {
        int length = to[0].Length, at = (int)(start * Synth.Rate) % length;
        // A wave may be longer than the loop: with length 100, start 90 and 130 samples, the parts
        // are 10, 100 and 20. Only the first starts at an offset.
        for (var rest = wave.AsSpan(); rest.Length > 0; at = 0)
        {
            var part = rest[..Math.Min(rest.Length, length - at)];
            Samples.Mix(to[0].AsSpan(at), part, left);
            Samples.Mix(to[1].AsSpan(at), part, right);
            rest = rest[part.Length..];
        }
    }
}
