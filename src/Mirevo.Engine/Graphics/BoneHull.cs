namespace Mirevo.Engine;

/// <summary>A thick line in which everything lies that hangs on one bone.</summary>
readonly record struct BoneHull(Vector3 From, Vector3 To, float Radius)
{
    /// <summary>Forms of a mesh with more triangles are a little rounder.</summary>
    const float Room = .03f;

    /// <summary>Radius 0 for bones that carry nothing.</summary>
    public static BoneHull[] Find(Vector3[] positions, float[] bones, Matrix4x4[] bindPoses)
    {
        if (bones.Length == 0 || bindPoses.Length == 0)
            return [];
        var boxes = new (Vector3 Low, Vector3 High)[bindPoses.Length];
        Array.Fill(boxes, (new Vector3(float.MaxValue), new Vector3(float.MinValue)));
        for (var i = 0; i < positions.Length; i++)
        {
            ref var box = ref boxes[(int)bones[i]];
            var place = Vector3.Transform(positions[i], bindPoses[(int)bones[i]]);
            box = (Vector3.Min(box.Low, place), Vector3.Max(box.High, place));
        }
        var hulls = Array.ConvertAll(boxes, static box => Along(box.Low, box.High));
        for (var i = 0; i < positions.Length; i++)
        {
            ref var hull = ref hulls[(int)bones[i]];
            var away = hull.DistanceTo(Vector3.Transform(positions[i], bindPoses[(int)bones[i]]));
            if (away + Room > hull.Radius)
                hull = hull with { Radius = away + Room };
        }
        return hulls;
    }

    /// <summary>Through the middle of a box, so far from its ends that round things fit.</summary>
    static BoneHull Along(Vector3 low, Vector3 high)
    {
        if (low.X > high.X)
            return default;
        var (middle, half) = ((low + high) / 2, (high - low) / 2);
        var longest = half.X > half.Y && half.X > half.Z ? Vector3.UnitX : half.Y > half.Z ? Vector3.UnitY : Vector3.UnitZ;
        var across = half * (Vector3.One - longest);
        var reach = longest * MathF.Max(0, Vector3.Dot(half, longest) - MathF.Max(across.X, MathF.Max(across.Y, across.Z)));
        return new BoneHull(middle - reach, middle + reach, 0);
    }

    float DistanceTo(Vector3 point)
    {
        var line = To - From;
        var share = line.LengthSquared() > 0 ? Math.Clamp(Vector3.Dot(point - From, line) / line.LengthSquared(), 0, 1) : 0;
        return Vector3.Distance(point, From + share * line);
    }
}
