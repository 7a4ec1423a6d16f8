namespace Mirevo.Engine;

/// <summary>A square over the whole target.</summary>
static class FullQuad
{
    static readonly Vector4[] still = [Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ];
    static Mesh? mesh;

    public static void Draw(GpuProgram program)
    {
        program.Set("viewProj", Matrix4x4.Identity);
        program.Set("bones", still);
        program.ViewNumber = 0; // it no longer knows the view
        mesh ??= new Mesh
        {
            Positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.Draw();
    }
}
