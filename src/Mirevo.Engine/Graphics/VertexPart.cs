namespace Mirevo.Engine;

/// <summary>Places at which all programs find the parts of a vertex.</summary>
enum VertexPart : uint { Position, Normal, Color, Bone, Uv, Uv1, Outwards }
