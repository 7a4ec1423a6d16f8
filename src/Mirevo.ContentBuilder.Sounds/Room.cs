namespace Mirevo.ContentBuilder;

/// <summary>Echo and room. Music passes twice, so that its end rings into its beginning.</summary>
static class Room
{
    const int Rate = Synth.Rate;

    static readonly int[] _delays = [1153, 1327, 1559, 1801, 2011, 2251, 2473, 2699];

    /// <summary>Eight delay lines that feed each other; returns only the reflections.</summary>
    public static (float[] Left, float[] Right) Reverb(float[] left, float[] right, double time, double size, bool loop)
    {
        int count = _delays.Length, length = left.Length, before = (int)(.012 * size * Rate);
        var lines = _delays.Select(delay => new double[(int)(delay * size)]).ToArray();
        var gains = lines.Select(line => Math.Pow(10, -3 * line.Length / (time * Rate))).ToArray();
        var places = new int[count];
        var dull = new double[count];
        float[] outLeft = new float[length], outRight = new float[length];
        for (var pass = loop ? 0 : 1; pass < 2; pass++)
            for (var n = 0; n < length; n++)
            {
                var from = n - before;
                if (from < 0)
                    from = loop ? from + length : -1;
                double inLeft = from < 0 ? 0 : left[from], inRight = from < 0 ? 0 : right[from], sum = 0;
                for (var i = 0; i < count; i++)
                {
                    dull[i] += .45 * (lines[i][places[i]] - dull[i]); // high tones fade first
                    sum += dull[i];
                }
                double l = 0, r = 0;
                for (var i = 0; i < count; i++)
                {
                    if (i % 2 == 0)
                        l += dull[i] * (i % 4 == 0 ? 1 : -1);
                    else
                        r += dull[i] * (i % 4 == 1 ? 1 : -1);
                    lines[i][places[i]] = (i % 2 == 0 ? inLeft : inRight) + gains[i] * (dull[i] - sum * 2 / count);
                    if (++places[i] == lines[i].Length)
                        places[i] = 0;
                }
                if (pass == 0)
                    continue;
                outLeft[n] = (float)(l * .35);
                outRight[n] = (float)(r * .35);
            }
        return (outLeft, outRight);
    }

    /// <summary>Repeats that change sides and lose their high tones; returns only the repeats.</summary>
    public static (float[] Left, float[] Right) Echo(float[] left, float[] right, double time, double back, bool loop)
    {
        int length = left.Length, delay = Math.Max(1, (int)(time * Rate));
        float[] outLeft = new float[length], outRight = new float[length];
        float softLeft = 0, softRight = 0;
        for (var pass = loop ? 0 : 1; pass < 2; pass++)
            for (var n = 0; n < length; n++)
            {
                var from = n - delay;
                if (from < 0)
                {
                    if (!loop)
                        continue;
                    from = (from % length + length) % length;
                }
                softLeft += .35f * (left[from] + (float)back * outRight[from] - softLeft);
                softRight += .35f * (right[from] + (float)back * outLeft[from] - softRight);
                outLeft[n] = softLeft;
                outRight[n] = softRight;
            }
        return (outLeft, outRight);
    }
}
