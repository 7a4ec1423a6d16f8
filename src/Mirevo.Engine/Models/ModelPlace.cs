namespace Mirevo.Engine;

/// <summary>Where the lines of a kit land, and which colour names it sees under other names.</summary>
/// <param name="Bone">The bone that everything hangs on; null when the kit brings its own.</param>
/// <param name="Matrix">From the kit's space to the bone's.</param>
/// <param name="Colors">Names replaced inside this kit; they are looked up in the outer place.</param>
sealed record ModelPlace(string? Bone, Matrix4x4 Matrix, Dictionary<string, string> Colors, ModelPlace? Outer);
