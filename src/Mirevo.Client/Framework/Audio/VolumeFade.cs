/*
 * Computes a volume that eases along a squared curve as time is added.
 */
namespace Mirevo.Client.Framework;

/// <summary>Moves a volume, quickly at first.</summary>
sealed class VolumeFade(float from, float to, float seconds, Action? completed)
{
    float passed;

    public Action? Completed => completed;

    public bool IsOver => passed >= seconds;

    public float Advance(float delta)
    {
        passed += delta;
        // Zero seconds never divides. Halfway from 1 to 0, the result is 0.25.
        var rest = IsOver ? 0 : 1 - passed / seconds;
        return to + (from - to) * rest * rest;
    }
}
