namespace Mirevo.Engine;

/// <summary>Plays an effect of <see cref="FxLib"/> on its node, beginning whenever the node is shown.</summary>
public sealed class Particles : Component
{
    /// <summary>In windows effects are measured in hundreds of pixels.</summary>
    const float WindowScale = 100;

    [Authored] FxLib? _library;
    [Authored] string _effect = "", _tone = "", _sortLayer = SortLayers.Default;
    [Authored] int _sortOrder;
    [Authored] bool _isLight;
    [Authored] bool _playsAtOnce = true;

    FxInstance? _instance;
    float? _lifetime;

    /// <summary>Where the recipe is found.</summary>
    public FxLib Library { get => _library ?? FxLib.Game; set => _library = value; }

    /// <summary>Name of the recipe.</summary>
    public string Effect { get => _effect; set => _effect = value; }

    /// <summary>Race or rank whose colours it takes; empty for effects that have their own.</summary>
    public string Tone { get => _tone; set => _tone = value; }

    /// <summary>Plays the form for weak machines.</summary>
    public bool IsLight { get => _isLight; set => _isLight = value; }

    public bool PlaysAtOnce { get => _playsAtOnce; set => _playsAtOnce = value; }

    public string SortLayer { get => _sortLayer; set => _sortLayer = value; }
    public int SortOrder { get => _sortOrder; set => _sortOrder = value; }

    /// <summary>
    /// The other place of effects that have two: the target of a skill, the counter of a coin. Shots only fly when they have one.
    /// </summary>
    public Vector3? FarEnd { get; set; }

    /// <summary>Height of the board below; null takes that of the figure or root it hangs on.</summary>
    public float? Ground { get; set; }

    /// <summary>The figure that it belongs to, if it only follows it: gets the effect's colour laid over it.</summary>
    public Node? Carrier
    {
        get;
        set
        {
            field = value;
            if (_instance != null)
                _instance.Body = value?.GetBelow<SkinRenderer>();
        }
    }

    /// <summary>Left, bottom, right and top in the world; nothing is seen outside. Null everywhere.</summary>
    public Vector4? ClipArea { get; set; }

    /// <summary>Its particles look like this, and not like their pictures. For small meshes: each triangle is drawn by itself.</summary>
    public Mesh? ParticleMesh { get; set; }

    /// <summary>Its particles are born on this, as it would lie on the node.</summary>
    public Mesh? ShapeMesh { get; set; }

    public bool IsPlaying => _instance is { IsPaused: false };

    public bool Loops => Recipe?.Loops ?? false;

    /// <summary>In seconds, without what still lives then.</summary>
    public float Duration => Recipe?.Time ?? 0;

    public float StartDelay => Recipe?.Delay ?? 0;

    /// <summary>The longest that one of its particles lives, in seconds. Setting it makes all of them live longer or shorter.</summary>
    public float StartLifetime
    {
        get => _lifetime ?? Recipe?.Lifetime ?? 0;
        set => _lifetime = value;
    }

    /// <summary>Particles that live now.</summary>
    public int Count => _instance?.Run.Count ?? 0;

    FxRecipe? Recipe => _effect == "" ? null : Library.Find(_effect, _tone, _isLight);

    /// <summary>Goes on after a pause, else begins anew.</summary>
    public void Play()
    {
        if (!IsActive || Recipe is not { } recipe)
            return;
        if (_instance is { IsPaused: true })
        {
            _instance.IsPaused = false;
            return;
        }
        Stop();
        var root = Carrier is { IsDestroyed: false } ? Carrier : Node.GetAbove<Animator>()?.Node;
        _instance = FxPlayer.Start(Library, recipe, Node.Position, FarEnd ?? Node.Position);
        (_instance.Owner, _instance.Body) = (this, root?.GetBelow<SkinRenderer>());
        _instance.Run.Ground = Ground ?? root?.Position.Y ?? Node.Position.Y;
        _instance.Run.LifeScale = _lifetime is { } wanted && recipe.Lifetime > 0 ? wanted / recipe.Lifetime : 1;
        Lead(_instance);
    }

    public void Pause()
    {
        if (_instance != null)
            _instance.IsPaused = true;
    }

    /// <summary>Nothing new is born; what lives comes to its end.</summary>
    public void Stop()
    {
        _instance?.Run.Stop();
        if (_instance != null)
            _instance.Owner = null;
        _instance = null;
    }

    /// <summary>Everything vanishes at once.</summary>
    public void Clear()
    {
        if (_instance != null)
            FxPlayer.Drop(_instance);
    }

    /// <summary>Jumps ahead.</summary>
    /// <param name="restart">From the beginning, else from now.</param>
    public void Simulate(float seconds, bool restart = true)
    {
        const float Step = 1 / 30f;
        if (restart)
        {
            Clear();
            Play();
        }
        for (; seconds > 0; seconds -= Step)
            _instance?.Run.Step(MathF.Min(seconds, Step));
    }

    /// <summary>Tells its effect where it is now.</summary>
    internal void Lead(FxInstance led)
    {
        led.Run.Place = Node.Position;
        led.Run.IsCarried = FarEnd == null;
        if (FarEnd is { } farEnd)
            led.Run.FarEnd = farEnd;
        (led.Run.Solid, led.Run.Surface, led.Run.SurfaceMatrix) = (ParticleMesh, ShapeMesh, Node.Matrix);
        led.Run.Scale = Node.Scale.X * (led.Run.Recipe.IsInWindow ? WindowScale : 1);
        (led.Layer, led.SortRank, led.SortOrder, led.ClipArea) = (Node.Layer, SortLayers.RankOf(_sortLayer), _sortOrder, ClipArea);
    }

    internal void Forget(FxInstance over)
    {
        if (ReferenceEquals(_instance, over))
            _instance = null;
    }

    protected override void HookEnable()
    {
        if (_playsAtOnce)
            Play();
    }

    /// <summary>A whole board that is hidden takes its effects along; one that ends by itself leaves them to fade.</summary>
    protected override void HookDisable()
    {
        if (Enabled && Node.ActiveSelf && !Node.IsDestroyed && Node.Parent is { ActiveInTree: false })
            Clear();
        else
            Stop();
        Carrier = null;
    }
}
