/*
 * Renders a recipe by making each layer on its own and mixing all of them, at their start times,
 * into one array. Render draws the shifts of a variation, then sends "play" lines to Play, which
 * calls Render again for another sound one level deeper, and other lines to Layer. Layer lets
 * Waves fill a buffer, filters it, and only then applies envelope, tremolo and volume. Nothing is
 * kept between calls, and the library is only read.
 */
namespace Mirevo.ContentBuilder;

/// <summary>Turns a sound recipe into samples, one channel.</summary>
sealed class Synth(SoundLibrary library)
{
    public const int Rate = 48000;

    const double Longest = 12;
    const int Fade = Rate / 200;

    /// <summary>
    /// The sound played at <paramref name="hertz"/>; layers with a release end after <paramref name="hold"/> seconds (0: their own time);
    /// <paramref name="ring"/> makes struck and plucked layers shorter.
    /// </summary>
    public float[] Render(SoundRecipe sound, double hertz, double hold, int variation, double ring = 1, int depth = 0)
    {
        if (depth > 6)
            throw sound.Head.Fault("sounds play each other in a circle");
        // Draws come in a fixed order: pitch, stretch, then bend and gain for each layer. They are
        // made even when spread is 0, and one more in between would shift all that follow.
        var dice = new Dice(sound.Name, variation);
        // Variation 0 and nested sounds get no spread, so their factors are exactly 1; the outer
        // sound's shifts reach nested ones through pitch and gain. With "vary 3 .6", a draw of .5
        // raises the pitch by .3 half steps, a factor of 1.017.
        var spread = depth == 0 && variation > 0 ? sound.Head.Value("vary", .4, 1) : 0; // half steps
        hertz *= Math.Pow(2, dice.Next() * spread / 12);
        ring *= sound.Head.Value("ring", 1);
        var stretch = 1 + dice.Next() * spread * .1;

        var parts = new List<(int Start, float[] Samples)>();
        for (var i = 0; i < sound.Layers.Count; i++)
        {
            var line = sound.Layers[i];
            double bend = Math.Pow(2, dice.Next() * spread / 24), gain = 1 + dice.Next() * spread * .3;
            var start = (int)(line.Value("at", 0) * stretch * Rate);
            if (line.Word == "play")
                Play(line, start, hertz, bend, hold, variation, ring, depth, (float)gain, parts);
            else
                parts.Add((start, Layer(line, hertz, bend, hold, ring, gain, new Dice(sound.Name, variation * 97 + i))));
        }
        // Reaches to the end of the part that ends last; without parts it is one silent sample.
        var sum = new float[parts.Count == 0 ? 1 : parts.Max(part => part.Start + part.Samples.Length)];
        foreach (var (start, samples) in parts)
            Samples.Mix(sum.AsSpan(start), samples);
        return sum;
    }

    void Play(SoundLine line, int start, double hertz, double bend, double hold, int variation, double ring, int depth, float gain,
        List<(int, float[])> parts)
    {
        if (!library.Sounds.TryGetValue(line.Name, out var other))
            throw line.Fault($"no sound '{line.Name}'");
        // "step .1 .5" with three notes starts them at 0, 4800 and 9600 samples with volumes 1, .5
        // and .25. A "." takes its step and its volume change too.
        var step = line.Value("step", 0);
        float volume = (float)line.Value("vol", 1) * gain, change = (float)line.Value("step", 1, 1);
        var notes = line.Plain.Length > 1 ? line.Plain[1..] : ["x1"];
        for (var i = 0; i < notes.Length; i++, volume *= change)
        {
            if (notes[i] == ".")
                continue;
            foreach (var note in notes[i].Split('+'))
            {
                var pitch = Glide.Hertz(line, note, hertz) * (Pitch.Note(note) is null ? bend : 1); // written notes stay in tune
                var samples = Render(other, pitch, line.Value("long", hold), variation, ring * line.Value("ring", 1), depth + 1);
                // Render returns a new array each time, so it can be scaled in place.
                for (var n = 0; n < samples.Length; n++)
                    samples[n] *= volume;
                parts.Add((start + (int)(i * step * Rate), samples));
            }
        }
    }

    float[] Layer(SoundLine line, double played, double bend, double hold, double ring, double gain, Dice dice)
    {
        var ringsItself = line.Word is "struck" or "pluck";
        double attack = Math.Max(line.Value("env", .001), .0003), decay = line.Value("env", .3, 1) * (ringsItself ? ring : 1);
        double sustain = line.Value("env", 0, 2), release = line.Value("env", 0, 3);
        if (hold <= 0)
            hold = attack + decay;
        // After 1.5 decays e^-7.5, about .0006, is left, so nothing audible is cut. Without
        // sustain a long hold would only add silence: "env .01 .2 0 .1" held for 2 s ends after
        // .31 s, not 2.1 s.
        var length = Math.Min(release > 0 ? hold + release : attack + 1.5 * decay, Longest);
        if (release > 0 && sustain == 0)
            length = Math.Min(length, attack + 1.5 * decay);
        var slide = line.Value("slide", decay);
        var wave = new double[(int)(length * Rate) + 1];

        // Tone and struck have their wave or material first and the pitch second; pluck begins
        // with the pitch, and noise needs none.
        var pitchPlace = line.Word is "tone" or "struck" ? 1 : 0;
        if (line.Word != "noise" && line.Plain.Length <= pitchPlace)
            throw line.Fault("a pitch is missing");
        switch (line.Word)
        {
            case "tone": Waves.Tone(line, new Glide(line, line.Plain[1], played, bend, slide), wave); break;
            case "noise": Waves.Noise(line, wave, ref dice); break;
            case "struck":
                Waves.Struck(line, Tones(line), new Glide(line, line.Plain[1], played, bend, slide), decay, wave, ref dice);
                break;
            case "pluck": Waves.Pluck(line, Glide.Hertz(line, line.Plain[0], played) * bend, decay, wave, ref dice); break;
        }
        // Filters run in this order, however the line is written, and their frequency does not
        // follow the bend.
        foreach (var kind in (string[])["lp", "hp", "bp"])
            if (line.Has(kind))
                Filter.Apply(kind, new Glide(line, line.Text(kind, ""), played, 1, slide), line.Value(kind, .7, 1), wave);

        double volume = line.Value("vol", 1) * gain, tremRate = line.Value("trem", 0), tremDepth = line.Value("trem", .5, 1);
        var result = new float[wave.Length];
        for (var n = 0; n < wave.Length; n++)
        {
            var t = n / (double)Rate;
            // Rises in a straight line, then falls towards sustain, which it has nearly reached
            // after one decay (e^-5 = .007). Struck and plucked waves already fade by themselves,
            // so they stay at 1.
            var strength = t < attack ? t / attack : ringsItself ? 1 : sustain + (1 - sustain) * Math.Exp(-5 * (t - attack) / decay);
            if (release > 0 && t > hold)
            {
                var left = Math.Max(0, 1 - (t - hold) / release);
                strength *= left * left;
            }
            if (tremRate > 0)
                strength *= 1 - tremDepth * (.5 - .5 * Math.Cos(Math.Tau * tremRate * t));
            result[n] = (float)(wave[n] * strength * volume);
        }
        // The last 240 samples (5 ms) go down to exactly 0, because a layer cut off at its length
        // would click.
        for (var n = 0; n < Math.Min(Fade, result.Length); n++)
            result[^(n + 1)] *= n / (float)Fade;
        return result;
    }

    Overtone[] Tones(SoundLine line) =>
        library.Materials.GetValueOrDefault(line.Plain[0]) ?? throw line.Fault($"no material '{line.Plain[0]}'");
}
