namespace Mirevo.Engine;

public sealed partial class FxRun
{
    const int BeamPieces = 8;
    const float BeamFlicker = 24, Lift = .02f, LiftStep = .0004f;

    internal void Draw(FxCanvas canvas)
    {
        foreach (var item in _recipe.Items)
            if (item.Kind == FxKind.Trail && canvas.Layer == (item.Adds ? FxLayer.Glowing : FxLayer.Covering))
                DrawTrail(canvas, item);
        for (var i = 0; i < _count; i++)
        {
            var item = _specks[i].Item;
            var isFlat = item.IsFlat && !_recipe.IsInWindow;
            if (canvas.Layer == (isFlat ? FxLayer.Flat : item.Adds ? FxLayer.Glowing : FxLayer.Covering))
                DrawSpeck(canvas, i, isFlat);
        }
        foreach (var child in _children)
            if (child.IsBusy)
                child.Run.Draw(canvas);
    }

    void DrawSpeck(FxCanvas canvas, int index, bool isFlat)
    {
        ref readonly var speck = ref _specks[index];
        var item = speck.Item;
        var share = (float)(item.Stays ? speck.Age / speck.Life % 1 : speck.Age / speck.Life);
        var size = item.Size.At(share) * speck.Size * Scale / 2;
        var color = ColorOf(item, share, item.Stays ? Appearing(speck.Age) * Fading : 1);
        var place = item.Follows ? speck.Place + Place : speck.Place;
        if (!isFlat && !_recipe.IsInWindow)
            place += Vector3.Normalize(canvas.Eye - place) * (item.Front * Scale);
        switch (item.Kind)
        {
            case FxKind.Beam: DrawBeam(canvas, item, place, size * 2, color, (int)(speck.Age * BeamFlicker) * 131 + index * 17); return;
            case FxKind.Mesh:
                FxSolids.Draw(canvas, item.Cell, place, size, item.Width, speck.Rotation, color);
                return;
            case FxKind.Emit when Solid is { IsDestroyed: false, IsReadable: true } solid:
                FxSolids.Draw(canvas, solid, place, size * 2, speck.Rotation, color);
                return;
        }
        if (isFlat)
            place.Y = Ground + Lift + index * LiftStep; // none lies exactly on another
        var (across, up) = Axes(canvas, speck, place, size, isFlat);
        if (item.IsOnFoot)
            place += up;
        canvas.Add(place - across + up, place - across - up, place + across - up, place + across + up, CellOf(speck, share, index), color);
    }

    /// <summary>From the middle of a picture to its right and its upper edge.</summary>
    (Vector3 Across, Vector3 Up) Axes(FxCanvas canvas, in Speck speck, Vector3 place, float size, bool isFlat)
    {
        var item = speck.Item;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(speck.Turn));
        if (isFlat)
            return (new Vector3(cos, 0, sin) * (size * item.Width), new Vector3(-sin, 0, cos) * size);
        if (item.Stretch > 0 || item.Aims)
        {
            var seen = canvas.Seen(item.Aims ? _heading : speck.Speed);
            var length = seen.Length();
            var along = length > 1e-4f ? seen / length : canvas.Up;
            return item.Aims
                ? (canvas.Beside(along) * (-size * item.Width), along * size)
                : (canvas.Beside(along) * (-.6f * size * item.Width), along * (size + length * item.Stretch));
        }
        if (item.IsRadial)
        {
            var seen = canvas.Seen(place - Place - item.Offset * Scale);
            var along = seen.LengthSquared() > 1e-8f ? Vector3.Normalize(seen) : canvas.Up;
            return (canvas.Beside(along) * (-size * item.Width), along * size);
        }
        var up = item.IsOnFoot && !_recipe.IsInWindow ? Vector3.UnitY : canvas.Up;
        return ((canvas.Right * cos + up * sin) * (size * item.Width), (up * cos - canvas.Right * sin) * size);
    }

    static int CellOf(in Speck speck, float share, int index)
    {
        var item = speck.Item;
        if (item.Frame >= 0)
            return item.Cell + item.Frame;
        return item.Cell
            + (item.FrameRate > 0
                ? (int)(speck.Age * item.FrameRate + index) % item.Frames : Math.Min(item.Frames - 1, (int)(share * item.Frames)));
    }

    /// <summary>A band to the far end, in pieces that may jitter.</summary>
    void DrawBeam(FxCanvas canvas, FxItem item, Vector3 from, float width, Vector4 color, int flicker)
    {
        const float WholeWay = 50; // such a tile is one picture over the whole way
        var length = Vector3.Distance(from, FarEnd) / Scale;
        var a = from;
        for (var piece = 1; piece <= BeamPieces; piece++)
        {
            var (before, share) = ((piece - 1f) / BeamPieces, piece / (float)BeamPieces);
            var b = Vector3.Lerp(from, FarEnd, share) + Vector3.UnitY * (4 * item.Arc * Scale * share * (1 - share));
            if (piece < BeamPieces && item.Jag > 0)
                b += (canvas.Right * (Hash(flicker + 2 * piece) - .5f) + canvas.Up * (Hash(flicker + 2 * piece + 1) - .5f))
                    * (2 * item.Jag * Scale);
            var (start, end) = item.Tile > WholeWay ? (before, share) : (before * length / item.Tile, share * length / item.Tile);
            var tile = item.Tile > WholeWay ? 0 : MathF.Floor(start + .001f);
            if (Vector3.DistanceSquared(a, b) > 1e-8f)
            {
                var side = canvas.Beside(b - a) * (width / 2);
                canvas.Add(a - side, b - side, b + side, a + side, item.Cell, color, start - tile, Math.Min(1, end - tile));
            }
            a = b;
        }
    }

    /// <summary>Neighbouring pieces share their edge, so that the ribbon has no gaps in a bow.</summary>
    void DrawTrail(FxCanvas canvas, FxItem item)
    {
        var width = item.Size.At(0) * Scale;
        for (var i = 1; i < _way.Count; i++)
        {
            var (newer, older) = (_way.AgeOf(i - 1) / item.Life.X, Math.Min(1, _way.AgeOf(i) / item.Life.X));
            if (newer >= 1)
                break;
            var (a, b) = (Side(i - 1) * (width * (1 - newer)), Side(i) * (width * (1 - older)));
            canvas.AddPlain(_way[i - 1] - a, _way[i] - b, _way[i] + b, _way[i - 1] + a, ColorOf(item, (newer + older) / 2, 1));
        }

        Vector3 Side(int index)
        {
            var along = _way[Math.Max(index - 1, 0)] - _way[Math.Min(index + 1, _way.Count - 1)];
            return along.LengthSquared() < 1e-9f ? canvas.Right / 2 : canvas.Beside(along) / 2;
        }
    }

    /// <summary>Multiplied by alpha; what glows has alpha 0.</summary>
    static Vector4 ColorOf(FxItem item, float share, float strength)
    {
        var alpha = Math.Clamp(item.Alpha.At(share) * strength, 0, 1);
        return new Vector4(item.Red.At(share) * alpha, item.Green.At(share) * alpha, item.Blue.At(share) * alpha, item.Adds ? 0 : alpha);
    }

    /// <summary>0 to 1, always the same for a number.</summary>
    static float Hash(int number)
    {
        var hash = (uint)number * 2654435761u;
        hash = (hash ^ hash >> 15) * 2246822519u;
        hash ^= hash >> 13;
        return (hash >> 8) / 16777216f;
    }
}
