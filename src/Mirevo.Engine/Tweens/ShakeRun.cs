/*
 * Moves a node's local position along a zigzag that the clock in TweenRun asks for step by step.
 * Start fills a pooled run, Begin notes the place at the first step, and Show adds an offset
 * worked out from the share alone, so playing backwards retraces the same path.
 */
namespace Mirevo.Engine;

/// <summary>Shakes a node about its place and leaves it there.</summary>
sealed class ShakeRun : TweenRun
{
    Vector3 _start, _strength;
    float _vibrato, _randomness;
    bool _fades;
    uint _seed;

    public static Tween Start(Node node, float duration, Vector3 strength, int vibrato, float randomness, bool fades)
    {
        var run = TweenPool<ShakeRun>.Take();
        (run._strength, run._vibrato, run._randomness, run._fades) = (strength, vibrato, randomness, fades);
        run._seed = Rand.Shared.Next();
        // Open clears the ease and, for a duration of 0, shows the end at once: the fields must be
        // set before it, the ease after it.
        run.Open(node, duration);
        run.Ease = Ease.Linear;
        return new(run);
    }

    protected override void Begin() => _start = ((Node)Target!).LocalPosition;

    protected override void Show(float share, int rounds)
    {
        // With a vibrato of 10, half a second has 5 swings; a share of 0.5 is then 2.5, halfway
        // between offsets 2 and 3.
        var swings = Math.Max(2, MathF.Round(_vibrato * Duration));
        var (swing, t) = ((int)(share * swings), share * swings % 1);
        var offset = Vector3.Lerp(Offset(swing, swings), Offset(swing + 1, swings), t);
        ((Node)Target!).LocalPosition = _start + offset * _strength * (_fades ? 1 - share : 1);
    }

    protected override void GiveBack() => TweenPool<ShakeRun>.Return(this);

    /// <summary>Each swing goes to the other side of the one before, off the straight line by up to the randomness.</summary>
    Vector3 Offset(int swing, float swings)
    {
        // Zero at both ends brings the node back to its place even when the shake does not fade.
        if (swing <= 0 || swing >= swings)
            return Vector3.Zero;
        var random = new Rand(_seed + (uint)swing);
        var angle = float.DegreesToRadians(_seed % 360 + swing * 180 + random.Range(-_randomness, _randomness));
        return new Vector3(MathF.Cos(angle), MathF.Sin(angle), random.Range(-1f, 1f));
    }
}
