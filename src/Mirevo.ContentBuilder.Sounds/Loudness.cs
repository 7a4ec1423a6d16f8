namespace Mirevo.ContentBuilder;

/// <summary>How loud a sound seems. Every channel is an array of its own.</summary>
static class Loudness
{
    /// <summary>−1.5 dB: louder peaks would be cut when the game mixes them.</summary>
    const double HighestPeak = .84;

    /// <summary>
    /// As broadcasters measure it, in LUFS: K-weighted, gated, in 0.4 s blocks; for effects the loudest 0.2 s. Both speakers play a single
    /// channel, so it counts twice.
    /// </summary>
    public static double Of(float[][] sides, bool music)
    {
        int block = music ? 19200 : 9600, step = music ? 4800 : 1200, length = sides[0].Length;
        var power = new double[Math.Max(1, (length - block) / step + 1)];
        foreach (var side in sides.Length == 1 ? [sides[0], sides[0]] : sides)
        {
            var sums = WeightedSums(side);
            for (var i = 0; i < power.Length; i++)
                power[i] += (sums[Math.Min(length, i * step + block)] - sums[i * step]) / block;
        }
        if (!music)
            return Decibels(power.Max());
        var heard = power.Where(value => Decibels(value) > -70).ToArray();
        if (heard.Length == 0)
            return -70;
        var gate = Decibels(heard.Average()) - 10;
        return Decibels(heard.Where(value => Decibels(value) > gate).Average());
    }

    public static double Peak(params float[][] sides) => sides.Max(side => side.Max(Math.Abs));

    /// <summary>Brings a sound to its loudness, or as near as its peak allows. In music the few highest peaks are rounded.</summary>
    public static void Set(float[][] sides, double loud, bool music)
    {
        var gain = Math.Pow(10, (loud - Of(sides, music)) / 20);
        if (!music)
            gain = Math.Min(gain, HighestPeak / Peak(sides));
        foreach (var side in sides)
            for (var n = 0; n < side.Length; n++)
                side[n] = music ? Rounded((float)(side[n] * gain)) : (float)(side[n] * gain);
    }

    static float Rounded(float value)
    {
        const float From = .6f, Room = (float)HighestPeak - From;
        var over = MathF.Abs(value) - From;
        return over <= 0 ? value : MathF.CopySign(From + Room * MathF.Tanh(over / Room), value);
    }

    /// <summary>Power from the beginning to each sample, after the two filters of K-weighting.</summary>
    static double[] WeightedSums(float[] side)
    {
        var sums = new double[side.Length + 1];
        double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
        for (var n = 0; n < side.Length; n++)
        {
            var head = side[n] + 1.69065929318241 * a1 - .73248077421585 * a2;
            var value = 1.53512485958697 * head - 2.69169618940638 * a1 + 1.19839281085285 * a2;
            (a1, a2) = (head, a1);
            head = value + 1.99004745483398 * b1 - .99007225036621 * b2;
            value = head - 2 * b1 + b2;
            (b1, b2) = (head, b1);
            sums[n + 1] = sums[n] + value * value;
        }
        return sums;
    }

    static double Decibels(double power) => -.691 + 10 * Math.Log10(power + 1e-12);
}
