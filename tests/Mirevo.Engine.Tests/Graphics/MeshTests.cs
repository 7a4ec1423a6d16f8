namespace Mirevo.Engine.Tests;

public class MeshTests
{
    [Fact]
    public void ACombinedMeshKeepsBonesColoursAndOutlines()
    {
        var body = new Mesh
        {
            Positions = [default, Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ], Colors = [.. Enumerable.Repeat(ByteColor.Clear, 4)],
            Bones = [0, 0, 1, 1], Triangles = [0, 1, 2, 1, 2, 3], OutlinedIndices = 3, BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
        };
        var sword = new Mesh { Positions = [default, Vector3.UnitY, Vector3.UnitX], Triangles = [0, 1, 2] };

        var armed = Mesh.Combine((body, Mesh.OwnBones), (sword, 2));
        Assert.Equal([0, 0, 1, 1, 2, 2, 2], armed.Bones);
        Assert.Equal([0, 1, 2, 4, 5, 6, 1, 2, 3], armed.Triangles); // the part without an outline comes last
        Assert.Equal(6, armed.OutlinedIndices);
        Assert.Equal((ByteColor.Clear, ByteColor.White), (armed.Colors[3], armed.Colors[4]));
        Assert.Equal(2, armed.BindPoses.Length);
    }
}
