namespace Mirevo.Engine;

public sealed partial class Mesh
{
    /// <summary>Carried by the bones that a piece has already.</summary>
    public const int OwnBones = -1;

    /// <summary>
    /// One mesh out of several, in all their details. Vertices keep their places; the bind poses are those of the first piece, and
    /// whoever adds bones adds theirs.
    /// </summary>
    /// <param name="pieces">Each with the number of the bone that carries it, or <see cref="OwnBones"/>.</param>
    public static Mesh Combine(params (Mesh Piece, int Bone)[] pieces)
    {
        if (!Array.Exists(pieces, static piece => piece.Piece.Forms != null))
            return Join(pieces);
        var forms = Enum.GetValues<Detail>()
            .Select(detail => Join(Array.ConvertAll(pieces, piece => (piece.Piece.FormFor(detail), piece.Bone)))).ToArray();
        forms[0].Forms = forms;
        return forms[0];
    }

    static Mesh Join((Mesh Piece, int Bone)[] pieces)
    {
        var joined = new Mesh { Positions = [.. pieces.SelectMany(static piece => piece.Piece.Positions)],
            BindPoses = [.. pieces[0].Piece.BindPoses] };
        joined.Normals = JoinPart(static mesh => mesh.Normals, Vector3.UnitY);
        joined.Colors = JoinPart(static mesh => mesh.Colors, ByteColor.White);
        joined.Uv = JoinPart(static mesh => mesh.Uv, default);
        joined.Uv1 = JoinPart(static mesh => mesh.Uv1, default);
        joined.Bones = [.. pieces.SelectMany(static piece => piece.Bone == OwnBones && piece.Piece.Bones.Length > 0
            ? piece.Piece.Bones : Enumerable.Repeat((float)Math.Max(0, piece.Bone), piece.Piece.VertexCount))];
        if (Array.Exists(pieces, static piece => piece.Piece.HasOutwards))
            joined.Outwards = [.. pieces.SelectMany(static piece => piece.Piece.HasOutwards ? piece.Piece.Outwards : piece.Piece.Normals)];

        // What throws an outline comes first.
        var (outlined, plain) = (new List<int>(), new List<int>());
        var first = 0;
        foreach (var (piece, _) in pieces)
        {
            for (var i = 0; i < piece.Triangles.Length; i++)
                (i < piece.OutlinedIndices ? outlined : plain).Add(first + piece.Triangles[i]);
            first += piece.VertexCount;
        }
        joined.Triangles = [.. outlined, .. plain];
        if (plain.Count > 0)
            joined.OutlinedIndices = outlined.Count;
        return joined;

        T[] JoinPart<T>(Func<Mesh, T[]> part, T missing) => Array.TrueForAll(pieces, piece => part(piece.Piece).Length == 0) ? []
            : [.. pieces.SelectMany(piece => part(piece.Piece) is { Length: > 0 } own
                ? own : Enumerable.Repeat(missing, piece.Piece.VertexCount))];
    }
}
