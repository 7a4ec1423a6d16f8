/*
 * Trims geometry so that only a share of a picture shows. One path narrows rectangles that are
 * already in a mesh; the other adds new ones. Straight fills become one smaller rectangle, while
 * round ones are split into one, two or four parts around a common fixed point, each with its own
 * share, and the corners beyond the hand are moved onto it. Positions and picture coordinates are
 * changed alike, so the picture is uncovered and not squeezed.
 */
namespace Mirevo.Engine;

/// <summary>Shows a share of a sprite: from an edge, or like the hand of a clock.</summary>
static class FilledMesh
{
    const float Least = .001f;

    /// <summary>Leaves a share of a mesh of upright rectangles, as of a bar whose ends keep their shape.</summary>
    public static void Cut(VertexList mesh, Rect area, Axis axis, int origin, float amount)
    {
        if (amount < Least)
        {
            mesh.Clear();
            return;
        }
        var (start, length) = axis == Axis.Horizontal ? (area.X, area.Width) : (area.Y, area.Height);
        // Origin 1 keeps the far end: of 0 to 100, an amount of .3 leaves 70 to 100, any other
        // origin 0 to 30.
        var (from, to) = origin == 1 ? (start + length * (1 - amount), start + length) : (start, start + length * amount);
        for (var quad = 0; quad < mesh.Count; quad += 4)
        {
            // Needs quads that start at the lower left and have the upper right third. These are
            // copies, since the loop moves the corners while the old extent is still needed.
            var (low, high) = (mesh[quad], mesh[quad + 2]);
            for (var corner = quad; corner < quad + 4; corner++)
            {
                ref var vertex = ref mesh[corner];
                if (axis == Axis.Horizontal)
                {
                    vertex.Position.X = Math.Clamp(vertex.Position.X, from, to);
                    // With a limit of 30, a quad from 20 to 80 with coordinates .2 to .8 ends at
                    // 30 and .3. One wholly beyond the limit is left without width.
                    vertex.Uv0.X = At(vertex.Position.X, low.Position.X, high.Position.X, low.Uv0.X, high.Uv0.X);
                }
                else
                {
                    vertex.Position.Y = Math.Clamp(vertex.Position.Y, from, to);
                    vertex.Uv0.Y = At(vertex.Position.Y, low.Position.Y, high.Position.Y, low.Uv0.Y, high.Uv0.Y);
                }
            }
        }

        // A quad without extent takes its low coordinate, which avoids a division by zero.
        static float At(float at, float low, float high, float from, float to) =>
            high > low ? float.Lerp(from, to, Math.Clamp((at - low) / (high - low), 0, 1)) : from;
    }

    public static void Add(VertexList mesh, Rect area, Vector4 uv, ByteColor color, FillMethod method, int origin,
        float amount, bool clockwise)
    {
        if (amount < Least)
            return;
        if (method is FillMethod.Horizontal or FillMethod.Vertical)
        {
            var axis = method == FillMethod.Horizontal ? Axis.Horizontal : Axis.Vertical;
            var (from, to) = origin == 1 ? (1 - amount, 1f) : (0, amount);
            (area, uv) = axis == Axis.Horizontal ? Part(area, uv, from, 0, to, 1) : Part(area, uv, 0, from, 1, to);
            ImageMesh.Add(mesh, area, uv, color);
            return;
        }
        if (amount >= 1)
        {
            ImageMesh.Add(mesh, area, uv, color);
            return;
        }
        switch (method)
        {
            case FillMethod.Radial90: AddCut(mesh, area, uv, color, amount, clockwise, origin); break;
            case FillMethod.Radial180: AddHalves(mesh, area, uv, color, origin, amount, clockwise); break;
            default: AddQuarters(mesh, area, uv, color, origin, amount, clockwise); break;
        }
    }

    static void AddHalves(VertexList mesh, Rect area, Vector4 uv, ByteColor color, int origin, float amount, bool clockwise)
    {
        for (var side = 0; side < 2; side++)
        {
            // Origins 0 to 3 fix the hand in the middle of the lower, left, upper and right edge.
            // Side 0 is the half that a clockwise hand passes first, the left one for origin 0.
            var isFirst = side == (origin > 1 ? 1 : 0);
            var (part, partUv) = origin is 0 or 2
                ? Part(area, uv, isFirst ? 0 : .5f, 0, isFirst ? .5f : 1, 1)
                : Part(area, uv, 0, isFirst ? .5f : 0, 1, isFirst ? 1 : .5f);
            // Clockwise at .75, side 0 gets 1.5, clamped to 1, and side 1 gets .5.
            var share = 2 * amount - (clockwise ? side : 1 - side);
            AddCut(mesh, part, partUv, color, Math.Clamp(share, 0, 1), clockwise, (side + origin + 3) % 4);
        }
    }

    static void AddQuarters(VertexList mesh, Rect area, Vector4 uv, ByteColor color, int origin, float amount, bool clockwise)
    {
        for (var corner = 0; corner < 4; corner++)
        {
            var (x, y) = (corner < 2 ? 0 : .5f, corner is 0 or 3 ? 0 : .5f);
            var (part, partUv) = Part(area, uv, x, y, x + .5f, y + .5f);
            // Turns the order of the quarters: clockwise, origins 0 to 3 start with the lower
            // left, lower right, upper right and upper left.
            var place = (corner + origin) % 4;
            // Clockwise at .6 with origin 0, the quarters get 1, 1, .4 and 0. Each is cut from its
            // corner opposite, which is the centre of the whole area.
            var share = 4 * amount - (clockwise ? place : 3 - place);
            AddCut(mesh, part, partUv, color, Math.Clamp(share, 0, 1), clockwise, (corner + 2) % 4);
        }
    }

    static (Rect, Vector4) Part(Rect area, Vector4 uv, float left, float bottom, float right, float top)
    {
        var part = Rect.Between(area.Min + area.Size * new Vector2(left, bottom), area.Min + area.Size * new Vector2(right, top));
        return (part,
            new Vector4(float.Lerp(uv.X, uv.Z, left), float.Lerp(uv.Y, uv.W, bottom), float.Lerp(uv.X, uv.Z, right),
                float.Lerp(uv.Y, uv.W, top)));
    }

    /// <summary>Adds the share of a rectangle that a hand fixed in one corner has passed.</summary>
    static void AddCut(VertexList mesh, Rect area, Vector4 uv, ByteColor color, float share, bool clockwise, int corner)
    {
        if (share < Least)
            return;
        Span<Vector2> places = [area.Min, new(area.X, area.Top), area.Max, new(area.Right, area.Y)];
        Span<Vector2> uvs = [new(uv.X, uv.Y), new(uv.X, uv.W), new(uv.Z, uv.W), new(uv.Z, uv.Y)];
        // The angle counts from the horizontal edge at the fixed corner. Normally the part between
        // that edge and the hand stays, inverted the part towards the vertical edge. Which one a
        // clockwise hand passes first alternates from corner to corner.
        var isInverted = corner % 2 == 1 ? !clockwise : clockwise;
        if (isInverted || share <= 1 - Least)
        {
            var angle = (isInverted ? 1 - share : share) * MathF.PI / 2;
            Cut(places, MathF.Cos(angle), MathF.Sin(angle), isInverted, corner);
            Cut(uvs, MathF.Cos(angle), MathF.Sin(angle), isInverted, corner);
        }
        for (var i = 0; i < 4; i++)
            mesh.Add(new Vector3(places[i], 0), color, uvs[i]);
        mesh.CloseQuad();
    }

    /// <summary>Moves the corners beyond the hand onto it.</summary>
    static void Cut(Span<Vector2> corners, float cos, float sin, bool isInverted, int corner)
    {
        var (i0, i1, i2, i3) = (corner, (corner + 1) % 4, (corner + 2) % 4, (corner + 3) % 4);
        // Copies, because the corner at i2 may move before its old coordinates are used again.
        var (from, to) = (corners[i0], corners[i2]);
        if (corner % 2 == 1)
        {
            // The larger component is stretched to 1 so that the hand ends on the rectangle's
            // edge: at 22.5 degrees, (.92, .38) becomes (1, .41).
            if (sin > cos)
            {
                (cos, sin) = (cos / sin, 1);
                if (isInverted)
                    corners[i1].X = corners[i2].X = float.Lerp(from.X, to.X, cos);
            }
            else if (cos > sin)
            {
                (sin, cos) = (sin / cos, 1);
                if (!isInverted)
                    corners[i2].Y = corners[i3].Y = float.Lerp(from.Y, to.Y, sin);
            }
            else
                (cos, sin) = (1, 1);
            if (isInverted)
                corners[i1].Y = float.Lerp(from.Y, to.Y, sin);
            else
                corners[i3].X = float.Lerp(from.X, to.X, cos);
            return;
        }
        // For even corners i1 lies on the vertical edge and i3 on the horizontal one, the reverse
        // of odd corners. From corner 0, not inverted and with a share of .25, i1 and i2 meet on
        // the right edge 41% of the way up, which leaves a triangle.
        if (cos > sin)
        {
            (sin, cos) = (sin / cos, 1);
            if (!isInverted)
                corners[i1].Y = corners[i2].Y = float.Lerp(from.Y, to.Y, sin);
        }
        else if (sin > cos)
        {
            (cos, sin) = (cos / sin, 1);
            if (isInverted)
                corners[i2].X = corners[i3].X = float.Lerp(from.X, to.X, cos);
        }
        else
            (cos, sin) = (1, 1);
        if (isInverted)
            corners[i3].Y = float.Lerp(from.Y, to.Y, sin);
        else
            corners[i1].X = float.Lerp(from.X, to.X, cos);
    }
}
