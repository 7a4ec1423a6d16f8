namespace Mirevo.Engine;

public sealed partial class FxRun
{
    /// <summary>A shot carries the whole effect to the far end in a bow and ends there with a hit.</summary>
    void Fly()
    {
        if (_hasArrived)
            Place = _last; // its leader is still where it began
        if (_hasArrived || _isStopped || IsCarried)
            return;
        foreach (var item in _recipe.Items)
        {
            if (item.Kind != FxKind.Shot)
                continue;
            var length = Vector3.Distance(_start, FarEnd);
            var share = length < 1e-3f || item.Speed.X <= 0 ? 1 : Math.Clamp((float)(Time - item.At) * item.Speed.X * Scale / length, 0, 1);
            Place = Vector3.Lerp(_start, FarEnd, share) + Vector3.UnitY * (4 * item.Arc * Scale * share * (1 - share));
            if (share < 1)
                continue;
            _hasArrived = true;
            Stop();
            if (item.Plays != "")
                Begin(item, Place, tied: false);
        }
    }

    /// <summary>Births that are due now.</summary>
    /// <param name="moved">In cells of the effect.</param>
    void Give(float seconds, float moved)
    {
        var present = _recipe.Loops ? (int)(Time / _recipe.Time) : 0;
        if (present != _round)
        {
            _round = present;
            for (var i = 0; i < _lines.Length; i++)
                _lines[i].Done = 0;
        }
        var now = (float)(Time - (double)_round * _recipe.Time);
        for (var i = 0; i < _lines.Length; i++)
        {
            var item = _recipe.Items[i];
            ref var line = ref _lines[i];
            if (item.Kind == FxKind.Use)
            {
                if (line.Done > 0 || now < item.At)
                    continue;
                line.Done = 1;
                Begin(item, (item.IsThere ? FarEnd : Place) + item.Offset * Scale, tied: !item.IsThere);
                continue;
            }
            if (item.Kind is not (FxKind.Emit or FxKind.Mesh or FxKind.Beam or FxKind.Light))
                continue;
            if (IsSparing && (item.Kind == FxKind.Light || item.PerCell > 0))
                continue;

            if (item.PerCell > 0)
                line.Owed += item.PerCell * moved;
            else if (item.Rate > 0)
            {
                var until = item.For > 0 ? item.At + item.For : _recipe.Loops ? float.PositiveInfinity : _recipe.Time;
                if (now >= item.At && now < until)
                    line.Owed += item.Rate * seconds;
            }
            else if (now >= item.At && !(item.Stays && _round > 0))
            {
                var due = item.Step > 0 ? Math.Min(item.Number, 1 + (int)((now - item.At) / item.Step)) : item.Number;
                line.Owed += due - line.Done;
                line.Done = due;
            }
            for (; line.Owed >= 1; line.Owed--)
                Bear(item);
        }
    }

    void Bear(FxItem item)
    {
        if (_count == MostSpecks)
            return;
        ref var speck = ref _specks[_count++];
        speck = new Speck { Item = item, Life = Between(item.Life) * LifeScale, Turn = Between(item.Turn),
            Size = 1 + item.Vary * (2 * Next() - 1) };

        // Evenly around a ring, or anywhere in a disc.
        var angle = item.Number > 1 && item.Ring > 0 ? MathF.Tau * (_count % item.Number + .3f * Next()) / item.Number : MathF.Tau * Next();
        var (sin, cos) = MathF.SinCos(angle);
        var level = _recipe.IsInWindow ? new Vector3(cos, sin, 0) : new Vector3(cos, 0, sin);
        var place = level * (item.Ring > 0 ? item.Ring : item.Disc > 0 ? item.Disc * MathF.Sqrt(Next()) : 0);
        if (item.Ball > 0)
            place += Vector3.Normalize(AnyWay()) * (item.Ball * Next());
        speck.Speed = (Scattered(item) * Between(item.Speed) + level * Between(item.Outwards)) * Scale;
        speck.Place = (place + item.Offset) * Scale;
        if (Surface is { IsDestroyed: false, IsReadable: true, Triangles.Length: > 0 } surface)
            speck.Place += Vector3.TransformNormal(PointOn(surface), SurfaceMatrix);
        if (item.IsAlong)
            speck.Place += (FarEnd - Place) * Next();
        if (!item.Follows)
            speck.Place += Place;
        speck.Axis = Vector3.Normalize(new Vector3(Next() - .5f, Next() - .5f, Next() - .5f));
    }

    Vector3 PointOn(Mesh surface)
    {
        var (triangle, across, along) = (3 * (int)(Next() * (surface.Triangles.Length / 3)), Next(), Next());
        if (across + along > 1)
            (across, along) = (1 - across, 1 - along);
        var (a, b, c) = (Corner(0), Corner(1), Corner(2));
        return a + (b - a) * across + (c - a) * along;

        Vector3 Corner(int number) => surface.Positions[surface.Triangles[triangle + number]];
    }

    Vector3 AnyWay() => new(Next() - .5f, Next() - .5f, _recipe.IsInWindow ? 1e-6f : Next() - .5f);

    /// <summary>The direction of an item, spread over its cone.</summary>
    Vector3 Scattered(FxItem item)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(item.Cone) * MathF.Sqrt(Next()));
        var around = Next() * MathF.Tau;
        var direction = _recipe.IsInWindow
            ? new Vector3(around < MathF.PI ? sin : -sin, cos, 0)
            : new Vector3(sin * MathF.Cos(around), cos, sin * MathF.Sin(around));
        return item.Direction == Vector3.UnitY ? direction : Vector3.Transform(direction, FromUp(item.Direction));
    }

    static Quaternion FromUp(Vector3 to)
    {
        var axis = Vector3.Cross(Vector3.UnitY, to);
        if (axis.LengthSquared() < 1e-8f)
            return to.Y > 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        return Quaternion.Normalize(new Quaternion(axis, 1 + to.Y));
    }

    void Move(float seconds)
    {
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var speck = ref _specks[i];
            var item = speck.Item;
            speck.Age += seconds;
            if (item.Stays ? _isStopped && Time - _stoppedAt >= _recipe.FadeOut : speck.Age >= speck.Life)
            {
                if (item.Plays != "" && !item.Stays)
                    Begin(item, item.Follows ? speck.Place + Place : speck.Place, tied: false);
                _specks[i] = _specks[--_count];
                continue;
            }
            speck.Speed.Y += item.Gravity * Scale * seconds;
            speck.Speed *= MathF.Exp(-item.Drag * seconds);
            speck.Place += speck.Speed * seconds;
            speck.Turn = (speck.Turn + item.Spin * seconds) % 360;
            if (item.Orbit != 0)
                speck.Place = Turned(speck.Place, item, float.DegreesToRadians(item.Orbit * seconds));
        }
    }

    /// <summary>Around the middle of the effect, level or in the window's plane.</summary>
    Vector3 Turned(Vector3 place, FxItem item, float angle)
    {
        var middle = item.Offset * Scale + (item.Follows ? default : Place);
        var from = place - middle;
        var (sin, cos) = MathF.SinCos(angle);
        return middle + (_recipe.IsInWindow
            ? new Vector3(from.X * cos - from.Y * sin, from.X * sin + from.Y * cos, from.Z)
            : new Vector3(from.X * cos - from.Z * sin, from.Y, from.X * sin + from.Z * cos));
    }

    /// <summary>Starts a sub-effect. When all of its kind are busy nothing happens.</summary>
    void Begin(FxItem item, Vector3 place, bool tied)
    {
        foreach (var child in _children)
        {
            if (child.IsBusy || !ReferenceEquals(child.By, item))
                continue;
            var run = child.Run;
            var belongsOnBoard = run._recipe.Socket == "root" && !_recipe.IsInWindow && (_recipe.Socket != "root" || item.IsThere);
            if (belongsOnBoard)
                place.Y = Ground;
            (child.IsBusy, child.IsTied, child.Offset) = (true, tied, place - Place);
            (run.Scale, run.Ground) = (Scale, Ground);
            run.Start(place, item.IsThere || item.Kind == FxKind.Shot ? _start : FarEnd); // what plays there looks back here
            run.Step(0);
            return;
        }
    }
}
