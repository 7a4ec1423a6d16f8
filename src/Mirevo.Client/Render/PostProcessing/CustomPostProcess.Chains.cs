/*
 * Draws the blur and the bloom through rented pictures, all with the one material that InitComMat
 * makes. Blur passes the picture back and forth between two of the same reduced size, while Bloom
 * halves it step by step and climbs back through _textures. Both return what they rented before
 * they end.
 */
namespace Mirevo.Client.Render;

/// <summary>Blur and bloom, which take several passes over smaller and smaller pictures.</summary>
public partial class CustomPostProcess
{
    const int BloomPrefilterPass = 1, BloomDownSamplePass = 2, BloomUpSamplePass = 3, BlurHonrizontalPass = 4, BlurVerticalPass = 5;

    /// <summary>Bloom stops at pictures smaller than this, in pixels.</summary>
    const int LeastHeight = 4;

    static readonly PropertyId _blurSize = "_BlurSize", _alpha = "_Alpha", _bloomFilter = "_Filter", _bloomIntensity = "_Intensity";

    /// <summary>
    /// Larger pictures waiting for the way back up; empty again once Bloom has run through.
    /// </summary>
    readonly Stack<Target> _textures = [];

    /// <param name="destination">Can be the source.</param>
    protected void Blur(Target source, Target? destination)
    {
        if (InitComMat() is not { } material)
            return;
        material.Set(_blurSize, BlurSize);
        material.Set(_alpha, Alpha);
        var (width, height) = (Math.Max(1, source.Width / DownSample), Math.Max(1, source.Height / DownSample));
        var (shown, other) = (Target.Rent(width, height), Target.Rent(width, height));
        Blit.Draw(source, shown, material, BloomDownSamplePass);
        for (var i = 0; i < BlurIterations; i++)
        {
            Blit.Draw(shown, other, material, BlurHonrizontalPass);
            Blit.Draw(other, shown, material, BlurVerticalPass);
        }
        // Comes last, when source is no longer read, so destination may be the same picture.
        Blit.Copy(shown, destination);
        Target.Return(shown);
        Target.Return(other);
    }

    void Bloom(Target source, Target destination)
    {
        var material = _mat_Com!;
        var knee = Threshold * SoftThreshold;
        // With 1.1 and .3 the knee is .33 and the vector about (1.1, .77, .66, .76); 1e-5 prevents
        // a division by zero when SoftThreshold is 0.
        material.Set(_bloomFilter, new Vector4(Threshold, Threshold - knee, 2 * knee, .25f / (knee + 1e-5f)));
        material.Set(_bloomIntensity, intensity);
        var current = Target.Rent(Math.Max(1, source.Width / 2), Math.Max(1, source.Height / 2));
        Blit.Draw(source, current, material, BloomPrefilterPass);
        // The prefiltered picture counts as the first, so 2 iterations halve only once here.
        // Height is tested before halving: 4 still gives 2, but 3 stops.
        for (var i = 1; i < iterations && current.Height >= LeastHeight; i++)
        {
            _textures.Push(current);
            current = Target.Rent(Math.Max(1, current.Width / 2), current.Height / 2);
            Blit.Draw(_textures.Peek(), current, material, BloomDownSamplePass);
        }
        while (_textures.TryPop(out var larger))
        {
            Blit.Draw(current, larger, material, BloomUpSamplePass);
            Target.Return(current);
            current = larger;
        }
        Blit.Copy(current, destination);
        Target.Return(current);
    }
}
