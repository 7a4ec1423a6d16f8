using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>Meshes as they are packaged: their parts one after the other, as they lie in memory.</summary>
public static class MeshFile
{
    public static byte[] Write(Mesh mesh)
    {
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        var forms = mesh.Forms ?? [mesh];
        file.Write((byte)forms.Length);
        foreach (var form in forms)
        {
            Write(file, form.Positions);
            Write(file, form.Normals);
            Write(file, form.Colors);
            Write(file, form.Uv);
            Write(file, form.Uv1);
            Write(file, form.Outwards);
            Write(file, form.Bones);
            Write(file, form.Triangles);
            Write(file, form.BindPoses);
            file.Write(form.OutlinedIndices);
        }
        return bytes.ToArray();
    }

    public static Mesh Read(byte[] bytes, string name)
    {
        using var file = new BinaryReader(new MemoryStream(bytes, writable: false));
        var forms = new Mesh[file.ReadByte()];
        for (var i = 0; i < forms.Length; i++)
            forms[i] = new Mesh
            {
                Name = name,
                Positions = Read<Vector3>(file), Normals = Read<Vector3>(file), Colors = Read<ByteColor>(file),
                Uv = Read<Vector2>(file), Uv1 = Read<Vector2>(file),
                Outwards = Read<Vector3>(file), Bones = Read<float>(file),
                Triangles = Read<int>(file), BindPoses = Read<Matrix4x4>(file), OutlinedIndices = file.ReadInt32(),
            };
        if (forms.Length > 1)
            forms[0].Forms = forms;
        return forms[0];
    }

    static void Write<T>(BinaryWriter file, T[] part) where T : unmanaged
    {
        file.Write(part.Length);
        file.Write(MemoryMarshal.AsBytes(part.AsSpan()));
    }

    static T[] Read<T>(BinaryReader file) where T : unmanaged
    {
        var length = file.ReadInt32();
        var size = Marshal.SizeOf<T>();
        if (length < 0 || (long)length * size > file.BaseStream.Length - file.BaseStream.Position)
            throw new InvalidDataException("the mesh ends too early");
        var part = new T[length];
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(part.AsSpan()));
        return part;
    }
}
