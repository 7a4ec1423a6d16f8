namespace Mirevo.Engine;

/// <summary>A figure gives way for a moment and swings back.</summary>
/// <param name="Push">Where to and how far, in the world.</param>
/// <param name="Squash">Share of its height that it loses; below 0 it grows.</param>
/// <param name="Flash">How white it gets, from 0 to 1.</param>
readonly record struct Jolt(Vector3 Push, float Squash, float Flash, float Seconds)
{
    static readonly Vector3 _white = new(1, .98f, .92f);

    double Start { get; } = Time.Now;

    /// <summary>From 0 to 1; also over when the clock was set back.</summary>
    float Share => Seconds > 0 && Time.Now >= Start ? (float)Math.Min(1, (Time.Now - Start) / Seconds) : 1;

    public bool IsOver => Share >= 1;

    /// <summary>The colour that lies over the figure.</summary>
    public Vector4 Cover
    {
        get
        {
            const float Part = .4f, Strength = 1.5f;
            return new Vector4(_white, Flash * Math.Clamp(Strength * (1 - Share / Part), 0, 1));
        }
    }

    /// <summary>What it does to every bone.</summary>
    /// <param name="foot">Where the figure stands.</param>
    public Matrix4x4 Sway(Vector3 foot)
    {
        const float Lean = 1.1f, Swings = 1.5f;
        var share = Share;
        if (share >= 1)
            return Matrix4x4.Identity;
        var force = (1 - share) * (1 - share) * MathF.Cos(share * Swings * MathF.PI);
        var (push, squash) = (Push * force, Squash * force);
        var sway = Matrix4x4.CreateTranslation(-foot) * Matrix4x4.CreateScale(1 + squash / 2, 1 - squash, 1 + squash / 2);
        if (push.LengthSquared() > 1e-6f)
            sway *= Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(Vector3.UnitY, push)), push.Length() * Lean);
        return sway * Matrix4x4.CreateTranslation(foot + push);
    }
}
