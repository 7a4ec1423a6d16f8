namespace Mirevo.ContentBuilder;

static class Filter
{
    const int Refresh = 16;

    /// <summary>Second-order low, high or band pass whose frequency may move.</summary>
    public static void Apply(string kind, Glide pitch, double sharp, double[] wave)
    {
        double first = 0, second = 0, k = 1 / Math.Max(sharp, .1), g = 0, a = 0;
        for (var n = 0; n < wave.Length; n++)
        {
            if (n == 0 || !pitch.IsFixed && n % Refresh == 0)
            {
                g = Math.Tan(Math.PI * Math.Clamp(pitch.At(n / (double)Synth.Rate), 10, 21000) / Synth.Rate);
                a = 1 / (1 + g * (g + k));
            }
            double band = a * (first + g * (wave[n] - second)), low = second + g * band;
            first = 2 * band - first;
            second = 2 * low - second;
            wave[n] = kind switch { "lp" => low, "bp" => k * band, _ => wave[n] - k * band - low };
        }
    }

    /// <summary>Gentle roof for high tones, 6 dB per octave, and a floor at 25 Hz. A loop passes twice, so that it has no seam.</summary>
    public static void Round(float[] wave, double top, bool loop)
    {
        double roof = 1 - Math.Exp(-Math.Tau * top / Synth.Rate), floor = 1 - Math.Exp(-Math.Tau * 25 / Synth.Rate), soft = 0, deep = 0;
        var source = loop ? (float[])wave.Clone() : wave;
        for (var pass = loop ? 0 : 1; pass < 2; pass++)
            for (var n = 0; n < wave.Length; n++)
            {
                soft += roof * (source[n] - soft);
                deep += floor * (soft - deep);
                if (pass == 1)
                    wave[n] = (float)(soft - deep);
            }
    }
}
