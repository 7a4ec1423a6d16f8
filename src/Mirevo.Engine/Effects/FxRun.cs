namespace Mirevo.Engine;

/// <summary>One running effect. Everything it needs is made with it: playing allocates nothing.</summary>
public sealed partial class FxRun
{
    const int MostSpecks = 64, MostEnds = 4, Deepest = 8;

    struct Line
    {
        /// <summary>Births that are due, with the begun part of the next.</summary>
        public float Owed;

        /// <summary>How many were born at once in this round of the loop.</summary>
        public int Done;
    }

    readonly FxRecipe _recipe;
    readonly Speck[] _specks = new Speck[MostSpecks];
    readonly Line[] _lines;
    readonly FxChild[] _children;
    readonly FxWay _way = new();
    int _count, _round;
    uint _random;
    Vector3 _start, _last, _heading;
    bool _hasArrived, _isStopped;
    double _stoppedAt;

    /// <param name="seed">Two runs of one seed look alike.</param>
    public FxRun(FxLib lib, FxRecipe recipe, uint seed = 1) : this(lib, recipe, seed, 0) { }

    FxRun(FxLib lib, FxRecipe recipe, uint seed, int depth)
    {
        if (depth > Deepest)
            throw new InvalidOperationException($"effect '{recipe.Name}' plays itself");
        (_recipe, Lib) = (recipe, lib);
        _random = seed * 2654435761u | 1;
        _lines = new Line[recipe.Items.Length];
        _children = [.. ChildrenOf(lib, recipe, seed, depth + 1)];
    }

    public FxRecipe Recipe => _recipe;

    internal FxLib Lib { get; }

    public Vector3 Place { get; set; }

    /// <summary>The other place that some effects have: the target of a skill, the counter of a coin.</summary>
    public Vector3 FarEnd { get; set; }

    /// <summary>Somebody else moves it: a shot does not fly by itself.</summary>
    public bool IsCarried { get; set; }

    /// <summary>Height of the board below it.</summary>
    public float Ground { get; set; }

    /// <summary>Of sizes, distances and speeds.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>How much longer particles live than their recipe says.</summary>
    public float LifeScale { get; set; } = 1;

    /// <summary>What particles look like in place of their pictures.</summary>
    internal Mesh? Solid { get; set; }

    /// <summary>Where they are born, with its place in the world.</summary>
    internal Mesh? Surface { get; set; }
    internal Matrix4x4 SurfaceMatrix { get; set; }

    /// <summary>Seconds since it began.</summary>
    public double Time { get; private set; }

    public bool IsOver => _count == 0 && (_isStopped || !_recipe.Loops && Time >= _recipe.Time) && !HasBusyChild;

    /// <summary>Particles that live now, those of its sub-effects included.</summary>
    public int Count
    {
        get
        {
            var all = _count;
            foreach (var child in _children)
                if (child.IsBusy)
                    all += child.Run.Count;
            return all;
        }
    }

    /// <summary>When there is no time for decoration: no light, no shaking, no trails of dust.</summary>
    internal static bool IsSparing { get; set; }

    /// <summary>Draws something even without particles.</summary>
    internal bool HasTrail => _way.Count > 1;

    bool HasBusyChild
    {
        get
        {
            foreach (var child in _children)
                if (child.IsBusy)
                    return true;
            return false;
        }
    }

    /// <summary>Begins anew, with nothing left of before.</summary>
    public void Start(Vector3 place, Vector3 farEnd)
    {
        (Place, FarEnd, _start, _last, _heading) = (place, farEnd, place, place, default);
        (Time, _count, _round, _isStopped, _hasArrived) = (0, 0, 0, false, false);
        (Solid, Surface) = (null, null);
        _way.Clear();
        Array.Clear(_lines);
        foreach (var child in _children)
            child.IsBusy = false;
    }

    /// <summary>Nothing new is born; what lives comes to its end, what would stay fades.</summary>
    public void Stop()
    {
        if (_isStopped)
            return;
        (_isStopped, _stoppedAt) = (true, Time);
        foreach (var child in _children)
            if (child.IsBusy)
                child.Run.Stop();
    }

    public void Step(float seconds)
    {
        Time += seconds;
        Fly();
        var moved = Place - _last;
        _last = Place;
        if (moved.LengthSquared() > 1e-8f)
            _heading = moved;
        else if (_heading == default)
            _heading = FarEnd - Place;

        if (!_isStopped)
            Give(seconds, moved.Length() / Scale);
        Move(seconds);
        _way.Age(seconds);
        if (!_isStopped)
            _way.GoTo(Place, Scale);
        foreach (var child in _children)
        {
            if (!child.IsBusy)
                continue;
            if (child.IsTied && !_hasArrived)
                child.Run.Place = Place + child.Offset;
            child.Run.Step(seconds);
            child.IsBusy = !child.Run.IsOver;
        }
    }

    /// <summary>Colour laid over the figure that carries the effect; alpha is its strength.</summary>
    internal Vector4 BodyColor()
    {
        Vector4 strongest = default;
        var now = (float)(_recipe.Loops ? Time % _recipe.Time : Time);
        foreach (var item in _recipe.Items)
        {
            if (item.Kind != FxKind.Body || now < item.At)
                continue;
            var share = (now - item.At) / item.Life.X;
            if (share > 1 && !item.Stays)
                continue;
            var strength = item.Amount * (item.Stays ? Appearing(Time) * Fading : item.Alpha.At(share));
            if (strength > strongest.W)
                strongest = new Vector4(item.Red.At(share), item.Green.At(share), item.Blue.At(share), strength);
        }
        foreach (var child in _children)
            if (child.IsBusy && child.Run.BodyColor() is var other && other.W > strongest.W)
                strongest = other;
        return strongest;
    }

    /// <summary>How far the picture shakes, in cells.</summary>
    internal float Shake()
    {
        var strongest = 0f;
        foreach (var item in _recipe.Items)
            if (item.Kind == FxKind.Shake && !IsSparing && Time >= item.At && Time < item.At + item.Life.X)
                strongest = MathF.Max(strongest, item.Amount * (1 - (float)(Time - item.At) / item.Life.X));
        foreach (var child in _children)
            if (child.IsBusy)
                strongest = MathF.Max(strongest, child.Run.Shake());
        return strongest;
    }

    /// <summary>What stays goes in this way after the stop: 1 to 0.</summary>
    float Fading => _isStopped ? Math.Clamp(1 - (float)(Time - _stoppedAt) / _recipe.FadeOut, 0, 1) : 1;

    static float Appearing(double age) => (float)Math.Min(1, age / .06f);

    static IEnumerable<FxChild> ChildrenOf(FxLib lib, FxRecipe recipe, uint seed, int depth)
    {
        foreach (var item in recipe.Items)
        {
            if (item.Plays == "" || item.Kind == FxKind.Sound)
                continue;
            var copies = item.Kind is FxKind.Emit or FxKind.Mesh ? Math.Min(item.Number, MostEnds) : 1;
            for (var i = 0; i < copies; i++)
                yield return new FxChild(item, new FxRun(lib, lib.Get(item.Plays, recipe.Tone.Name, recipe.IsLight), ++seed * 7, depth));
        }
    }

    /// <summary>0 to 1, without 1.</summary>
    float Next()
    {
        _random ^= _random << 13;
        _random ^= _random >> 17;
        _random ^= _random << 5;
        return (_random >> 8) / 16777216f;
    }

    float Between(Vector2 range) => range.X + (range.Y - range.X) * Next();
}
