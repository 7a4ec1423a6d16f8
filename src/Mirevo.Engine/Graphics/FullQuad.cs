namespace Mirevo.Engine;

/// <summary>A square from −1 to 1: the whole target, or anything else flat.</summary>
static class FullQuad
{
    static Mesh? _mesh;

    /// <summary>Over the whole target, whatever the view is.</summary>
    public static void Draw(GpuProgram program)
    {
        program.Set("viewProj", Matrix4x4.Identity);
        program.ViewNumber = 0; // it no longer knows the view
        Draw(program, Matrix4x4.Identity);
    }

    public static void Draw(GpuProgram program, in Matrix4x4 toWorld)
    {
        _mesh ??= new Mesh
        {
            Positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        Span<Vector4> rows = stackalloc Vector4[3];
        BoneRows.Write(toWorld, rows);
        program.Set("bones", rows);
        _mesh.Draw();
    }
}
