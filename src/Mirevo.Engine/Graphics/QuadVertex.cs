namespace Mirevo.Engine;

/// <param name="Color">Multiplied by its alpha; with alpha 0 it adds light.</param>
readonly record struct QuadVertex(Vector3 Position, Vector2 Uv, ByteColor Color);
