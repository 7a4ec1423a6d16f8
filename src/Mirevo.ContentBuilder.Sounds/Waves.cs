/*
 * Fills the buffer that Synth.Layer hands over with one raw wave, before filters and envelope.
 * Tone follows a phase, Noise draws a number for each sample, Struck adds up decaying sines, and
 * Pluck sends a starting shape from PulledString round a loop. Struck and Pluck fade by
 * themselves. The dice come by reference, so that the caller's draws move on.
 */
namespace Mirevo.ContentBuilder;

/// <summary>The four sources of sound: tones, noise, struck bodies and plucked strings.</summary>
static class Waves
{
    /// <summary>
    /// A double, so that n / Rate is not a whole-number division.
    /// </summary>
    const double Rate = Synth.Rate;

    public static void Tone(SoundLine line, Glide pitch, double[] wave)
    {
        // Rate in hertz, depth in cents, and the seconds until full depth. "vib 5 20" swings by a
        // factor of up to 1.0116, 440 Hz to about 445; without a depth nothing swings.
        double vibRate = line.Value("vib", 0), vibDepth = line.Value("vib", 0, 1) / 1200, vibRise = line.Value("vib", .25, 2);
        var kind = line.Plain[0];
        double phase = 0;
        for (var n = 0; n < wave.Length; n++)
        {
            double t = n / Rate, hertz = pitch.At(t);
            if (vibRate > 0)
                hertz *= Math.Pow(2, vibDepth * Math.Min(1, t / vibRise) * Math.Sin(Math.Tau * vibRate * t));
            var step = hertz / Rate;
            // Saw jumps once in a period, square twice, half a period apart; each jump gets its
            // Edge. Sine and triangle have no jumps.
            wave[n] = kind switch
            {
                "sine" => Math.Sin(Math.Tau * phase),
                "tri" => 1 - 4 * Math.Abs((phase + .25) % 1 - .5),
                "saw" => 2 * phase - 1 - Edge(phase, step),
                "square" => (phase < .5 ? 1 : -1) + Edge(phase, step) - Edge((phase + .5) % 1, step),
                _ => throw line.Fault($"no wave '{kind}'"),
            };
            // Adding up steps keeps the wave unbroken while the pitch moves. The phase must stay
            // from 0 to below 1 for the shapes and Edge.
            phase += step;
            phase -= Math.Floor(phase);
        }
    }

    public static void Noise(SoundLine line, double[] wave, ref Dice dice)
    {
        var colour = line.Plain.Length > 0 ? line.Plain[0] : "white";
        if (colour is not ("white" or "pink" or "grain"))
            throw line.Fault($"no noise '{colour}'");
        // Pink adds three smoothed copies of the noise; the larger the first factor, the slower
        // the copy and the deeper its sound.
        double low = 0, middle = 0, high = 0;
        for (var n = 0; n < wave.Length; n++)
        {
            var white = dice.Next();
            if (colour == "pink")
            {
                low = .99765 * low + white * .0990460;
                middle = .96300 * middle + white * .2965164;
                high = .57000 * high + white * 1.0526913;
                white = (low + middle + high + white * .1848) * .3;
            }
            else if (colour == "grain")
                white = Math.Abs(white) > .985 ? Math.Sign(white) * 3 : 0;
            wave[n] = white;
        }
    }

    public static void Struck(SoundLine line, Overtone[] tones, Glide pitch, double decay, double[] wave, ref Dice dice)
    {
        var hard = line.Value("hard", .5);
        foreach (var tone in tones)
        {
            // Draws before the test below, so a skipped overtone does not change the detuning of
            // the next.
            double first = pitch.At(0) * tone.Ratio, detune = 1 + dice.Next() * .0015;
            if (first > 16000)
                continue;
            // Softer strikes weaken high overtones: at hard .5 a ratio of 3 keeps e^-.3 = .74.
            // Above 5000 Hz strength also falls with frequency, to half at 10000.
            var strength = tone.Strength * Math.Exp(-(1 - hard) * Math.Max(0, tone.Ratio - 1) * .3) * Math.Min(1, 5000 / first);
            // Per sample, so that e^-5 is left after decay times the overtone's own ring.
            double phase = 0, fall = Math.Exp(-5 / (decay * tone.Ring * Rate));
            for (var n = 0; n < wave.Length && strength > 1e-5; n++, strength *= fall)
            {
                wave[n] += strength * Math.Sin(Math.Tau * phase);
                phase += pitch.At(n / Rate) * tone.Ratio * detune / Rate;
            }
        }
    }

    /// <summary>A string plucked at a fifth of its length: a delay line with a soft loop filter.</summary>
    public static void Pluck(SoundLine line, double hertz, double decay, double[] wave, ref Dice dice)
    {
        double hard = line.Value("hard", .5), damp = .5 * (1 - .75 * hard);
        // One period in samples, less the delay of the loop filter; loss applies once per period.
        // At 440 Hz and hard .5 delay is 108.78, size 108 and rest .78.
        double delay = Rate / hertz - damp, loss = Math.Exp(-5 / (decay * hertz));
        // Taking off .1 keeps rest between .1 and 1.1, and so pass well below 1.
        var size = (int)(delay - .1);
        if (size < 2)
            throw line.Fault("too high for a string");
        var rest = delay - size;
        var pass = (1 - rest) / (1 + rest); // an all-pass filter makes up the part of a sample that the line can't hold

        var wire = PulledString(size, hard, ref dice);
        double passIn = 0, passOut = 0, last = 0;
        for (int n = 0, at = 0; n < wave.Length; n++)
        {
            var value = pass * (wire[at] - passOut) + passIn;
            passIn = wire[at];
            passOut = value;
            // Comes back after size samples; mixing in the last value makes high tones die sooner.
            wire[at] = loss * ((1 - damp) * value + damp * last);
            last = value;
            wave[n] = value;
            if (++at == size)
                at = 0;
        }
    }

    static double[] PulledString(int size, double hard, ref Dice dice)
    {
        var wire = new double[size];
        var corner = Math.Max(1, size / 5);
        double soft = 0;
        // Goes round twice, and the second round overwrites the first: the smoothing has settled
        // by then, and the end meets the beginning without a jump.
        for (var i = 0; i < size * 2; i++)
        {
            var at = i % size;
            var shape = at < corner ? 1 : -corner / (double)(size - corner);
            soft += (.12 + .8 * hard) * (shape + dice.Next() * .1 - soft);
            wire[at] = soft;
        }
        // The loop filter lets a constant part through, so it would linger as an offset.
        var mean = wire.Sum() / size;
        for (var i = 0; i < size; i++)
            wire[i] -= mean;
        return wire;
    }

    /// <summary>Rounds the corner of a jump, so that high saw and square tones do not alias.</summary>
    static double Edge(double phase, double step)
    {
        // Only the sample on either side of the jump changes: half a step after it gives -.25,
        // half a step before it .25.
        if (phase < step)
        {
            var after = phase / step;
            return 2 * after - after * after - 1;
        }
        if (phase <= 1 - step)
            return 0;
        var before = (phase - 1) / step;
        return before * before + 2 * before + 1;
    }
}
