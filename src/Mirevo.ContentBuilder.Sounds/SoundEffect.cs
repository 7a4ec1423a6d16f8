namespace Mirevo.ContentBuilder;

/// <summary>A finished effect: layers, echo, room, level, trimmed end.</summary>
static class SoundEffect
{
    const int Fade = Synth.Rate / 100;

    /// <summary>−56 dB of the peak: what is softer is cut off the end.</summary>
    const double Silence = .0015;

    public static float[] Render(SoundRecipe sound, SoundLibrary library, int variation)
    {
        var head = sound.Head;
        double note = Pitch.Note(head.Text("note", "A4")) ?? throw head.Fault("unknown note");
        var wave = new Synth(library).Render(sound, Pitch.Hertz(note), 0, variation);
        AddRoom(ref wave, head);

        double peak = Loudness.Peak(wave), drive = head.Value("drive", .9);
        if (peak == 0)
            throw head.Fault("silent");
        for (var n = 0; n < wave.Length; n++)
            wave[n] = (float)Math.Tanh(wave[n] / peak * drive); // rounds hard beats

        CutEnd(ref wave);
        Loudness.Set([wave], head.Value("loud", -16), music: false);
        return wave;
    }

    static void AddRoom(ref float[] wave, SoundLine head)
    {
        double roomTime = head.Value("room", .35), echoTime = head.Value("echo", 0);
        float roomShare = (float)head.Value("room", .1, 1), echoShare = (float)head.Value("echo", .3, 1);
        Array.Resize(ref wave, wave.Length + (int)((roomTime * .8 + echoTime * 4) * Synth.Rate));
        if (echoTime > 0)
        {
            Samples.Mix(wave, Room.Echo(wave, wave, echoTime, .4, loop: false).Left, echoShare);
        }
        var (left, right) = Room.Reverb(wave, wave, roomTime, .45, loop: false);
        for (var n = 0; n < wave.Length; n++)
            wave[n] += (left[n] + right[n]) * roomShare;
        Filter.Round(wave, head.Value("top", 7000), loop: false);
    }

    static void CutEnd(ref float[] wave)
    {
        var end = wave.Length;
        var floor = Loudness.Peak(wave) * Silence;
        while (end > Fade && Math.Abs(wave[end - 1]) < floor)
            end--;
        Array.Resize(ref wave, end);
        for (var n = 0; n < Math.Min(Fade, end); n++)
            wave[end - 1 - n] *= n / (float)Fade;
    }
}
