namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class FxTests
{
    const int MostParticles = 40;
    const float Step = 1 / 30f, LongestEnd = 3;

    static readonly FxLib _lib = ReadAll();

    [Fact]
    public void EveryEffectPlaysEndsAndCostsNothing()
    {
        foreach (var name in _lib.Names)
            foreach (var tone in TonesOf(_lib.Get(name)))
            {
                var bytes = Play(name, tone);
                if (bytes != 0)
                    bytes = Play(name, tone); // the runtime itself now and then keeps something
                Assert.True(bytes == 0, $"{name} allocates {bytes} bytes");
            }
    }

    /// <returns>Bytes that its steps have allocated.</returns>
    static long Play(string name, string tone)
    {
        var run = new FxRun(_lib, _lib.Get(name, tone));
        run.Start(Vector3.Zero, new Vector3(0, 0, 3));
        run.Step(Step);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var most = 0;
        for (var time = Step; time < 2 * run.Recipe.Time; time += Step)
        {
            run.Step(Step);
            most = Math.Max(most, run.Count);
        }
        run.Stop();
        var ending = 0f;
        for (; !run.IsOver && ending < 5; ending += Step)
            run.Step(Step);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;

        Assert.True(run.IsOver && ending <= LongestEnd, $"{name} lives on for {ending} s");
        Assert.True(most <= MostParticles, $"{name} has {most} particles");
        return bytes;
    }

    /// <summary>All are still to be seen, and fill far fewer pixels together.</summary>
    [Fact]
    public void LightEffectsAreLighter()
    {
        var (all, allLight) = (0f, 0f);
        foreach (var name in _lib.Names.Where(name => !_lib.Get(name).IsInWindow))
        {
            var (full, light) = (Filled(name, isLight: false), Filled(name, isLight: true));
            Assert.True(light <= full, $"{name} isn't lighter");
            Assert.True(light > 0 || full == 0, $"nothing is left of {name}");
            (all, allLight) = (all + full, allLight + light);
        }
        Assert.InRange(allLight / all, 0, .75f);

        // Cells times seconds.
        static float Filled(string name, bool isLight)
        {
            var recipe = _lib.Get(name, "", isLight);
            var filled = 0f;
            foreach (var item in recipe.Items)
            {
                if (item.Kind is FxKind.Emit or FxKind.Mesh or FxKind.Light or FxKind.Beam or FxKind.Trail)
                    filled += (item.Rate > 0 ? item.Rate * recipe.Time : item.Number) * MathF.Pow(item.Size.At(.5f), 2) * item.Width
                        * (item.Stays ? recipe.Time : item.Life.Y);
                if (item.Plays != "" && item.Kind != FxKind.Sound)
                    filled += Filled(item.Plays, isLight);
            }
            return filled;
        }
    }

    [Theory]
    [InlineData("effect a\nemitt spark", "fx/f.fx(2): unknown word 'emitt'")]
    [InlineData("effect a\nemit spork", "fx/f.fx(2): there is no sprite 'spork'")]
    [InlineData("effect a\nemit spark siz 1", "fx/f.fx(2): unknown word 'siz'")]
    [InlineData("effect a\nemit spark tint puce", "fx/f.fx(2): there is no colour 'puce'")]
    [InlineData("effect a\nmesh ball", "fx/f.fx(2): there is no solid 'ball'")]
    [InlineData("effect a\neffect a", "fx/f.fx(2): there are two effects named 'a'")]
    [InlineData("emit spark", "fx/f.fx(1): this belongs below an effect")]
    [InlineData("effect a\nemit spark n", "fx/f.fx(2): something is missing after 'n'")]
    public void FaultsNameTheirPlace(string text, string message)
    {
        var fault = Assert.Throws<RecipeException>(() => Read(text).Get("a"));
        Assert.Equal(message, fault.Message);
    }

    [Theory]
    [InlineData("effect a", "Common")]
    [InlineData("effect a ui", "UI")]
    [InlineData("effect a ui in UI/streaks", "UI/streaks")]
    [InlineData("effect a in UI/streaks ui", "UI/streaks")]
    public void TheOrderOfWordsDoesNotMoveAnEffect(string text, string folder) => Assert.Equal(folder, Read(text).Get("a").Folder);

    [Fact]
    public void ParticlesHaveTheColourOfTheirRecipe()
    {
        var spark = Assert.Single(Read("effect a\nemit spark tint coral").Get("a").Items);
        Assert.True(Palette.TryGet("coral", out var coral));
        Assert.Equal((coral.R, coral.G, coral.B), (spark.Red.At(0), spark.Green.At(0), spark.Blue.At(0)));
    }

    [Fact]
    public void AnEffectThatPlaysItselfIsRefused()
    {
        var own = Read("effect a\nuse a");
        Assert.Throws<InvalidOperationException>(() => new FxRun(own, own.Get("a")));
    }

    [Fact]
    public void PackedEffectsAreTheSame()
    {
        var packed = FxLib.Read(_lib.Write(), "effects");
        Assert.Equal(_lib.Names.Order(), packed.Names.Order());
        Assert.Equal(_lib.Write(), packed.Write());
    }

    /// <summary>The node vanishes, the effect comes to its end; a whole board takes its effects along.</summary>
    [Theory]
    [InlineData("effect", true)]
    [InlineData("board", false)]
    public void LoopsEndSoftlyUnlessTheirBoardIsHidden(string hidden, bool livesOn)
    {
        using var game = new Game();
        var board = new Node("board");
        var particles = new Node("effect", board).Add<Particles>();
        (particles.Library, particles.Effect) = (Read("effect a loop time 1 out .5\nemit spark stay"), "a");
        particles.Play();
        game.Run(5);
        Assert.Equal(1, particles.Count);

        (hidden == "board" ? board : particles.Node).SetActive(false);
        game.Run(1);
        Assert.Equal(livesOn ? 1 : 0, FxPlayer.Running);
        game.Run(40);
        Assert.Equal(0, FxPlayer.Running);
    }

    /// <summary>Whatever was done with them before: a while after nobody shows them any more, none runs.</summary>
    [Fact]
    public void NoEffectOutlivesItsNodeForLong()
    {
        using var game = new Game();
        var (random, library) = (new Random(7), Read("effect a loop time 1 out .5\nemit spark stay\neffect b time .4 out .2\nemit spark life .2"));
        for (var round = 0; round < 60; round++)
        {
            var board = new Node("board");
            var all = Enumerable.Range(0, 4).Select(number => new Node("effect", board).Add<Particles>()).ToArray();
            foreach (var particles in all)
                (particles.Library, particles.Effect) = (library, random.Next(2) == 0 ? "a" : "b");
            for (var step = 0; step < 30; step++)
            {
                var particles = all[random.Next(all.Length)];
                Action[] steps = [particles.Play, particles.Pause, particles.Stop, particles.Clear, () => particles.Simulate(.3f),
                    () => particles.Enabled = !particles.Enabled, () => particles.Node.SetActive(!particles.Node.ActiveSelf),
                    () => board.SetActive(!board.ActiveSelf)];
                steps[random.Next(steps.Length)]();
                game.Run(random.Next(3));
            }
            foreach (var particles in all)
                if (random.Next(2) == 0)
                    particles.Node.SetActive(false);
                else
                    particles.Node.Destroy();
            game.Run(60);
            Assert.Equal((round, 0), (round, FxPlayer.Running));
        }
    }

    /// <summary>One spark each second, as on the first day.</summary>
    [Fact]
    public void AnEffectRepeatsItselfForWeeks()
    {
        var lib = Read("effect a loop time 1\nemit spark life .2");
        var run = new FxRun(lib, lib.Get("a"));
        run.Start(Vector3.Zero, Vector3.UnitZ);
        run.Step(30 * 86400);
        var born = 0;
        for (var frame = 0; frame < 180; frame++)
        {
            var before = run.Count;
            run.Step(1 / 60f);
            born += Math.Max(0, run.Count - before);
        }
        Assert.Equal(3, born);
    }

    /// <summary>A coin that has reached the purse fades there, although its node lies where it came from.</summary>
    [Fact]
    public void WhatHasFlownStaysWhereItArrived()
    {
        var lib = Read("effect a time .1 out .5\nshot speed 10\nemit spark stay follow life .4");
        var run = new FxRun(lib, lib.Get("a"));
        run.Start(default, Vector3.UnitX);
        for (var i = 0; i < 10; i++)
        {
            run.Place = default;
            run.Step(1 / 30f);
        }
        Assert.Equal(Vector3.UnitX, run.Place);
    }

    /// <summary>
    /// Its particles look like one mesh and are born on another: here a board that faces the camera, right of the middle.
    /// </summary>
    [Fact]
    public void AnEffectCanTakeItsShapeFromMeshes()
    {
        var picture = Display.Shoot(() =>
        {
            var camera = new Node("camera") { Position = new Vector3(0, 0, -10) }.Add<Camera>();
            (camera.Orthographic, camera.HalfHeight, camera.Clear) = (true, 1.5f, CameraClear.Color);
            var particles = new Node("effect", new Node("board")).Add<Particles>(); // goes with its board
            var shown = new FxLib(FxPage.Build([("spark", new Picture(FxPage.CellSide, FxPage.CellSide))]));
            shown.ReadFolder(new TextSource(("fx/tones.txt", ""),
                ("fx/f.fx", "effect a loop time 1\nemit spark stay size 1 turn 0 0 front 0")), "fx");
            (particles.Library, particles.Effect) = (shown, "a");
            particles.ShapeMesh = new Mesh { Positions = [new(1, 0, 0), new(1, .01f, 0), new(1.01f, 0, 0)], Triangles = [0, 1, 2] };
            particles.ParticleMesh = new Mesh { Positions = [new(-.5f, -.5f, 0), new(-.5f, .5f, 0), new(.5f, .5f, 0), new(.5f, -.5f, 0)],
                Triangles = [0, 1, 2, 0, 2, 3] };
            particles.Play();
        }, frames: 20);
        Assert.True(picture[Display.Width / 2 + 100, Display.Height / 2].G > 60);
        Assert.True(picture[Display.Width / 2 + 60, Display.Height / 2 + 40].G > 60);
        Assert.Equal(0, picture[Display.Width / 2, Display.Height / 2].G);
    }

    /// <summary>That costs the looks of effects, not the game.</summary>
    [Fact]
    public void DamagedPicturesLeaveEffectsPlain() => Assert.Same(FxPage.Empty.Picture, FxPage.Load([1, 2, 3], []).Picture);

    static IEnumerable<string> TonesOf(FxRecipe recipe) => recipe.Each switch
    {
        "race" => _lib.Tones.Keys.Where(static tone => !tone.StartsWith("rank")),
        "rank" => _lib.Tones.Keys.Where(static tone => tone.StartsWith("rank")),
        _ => [""],
    };

    static FxLib Read(string text)
    {
        var read = new FxLib(FxPage.Load(new Picture(1024, 128), new() { ["spark"] = (1, 1), ["glow"] = (2, 1) }));
        read.ReadFolder(new TextSource(("fx/tones.txt", "tone emberkin amber lantern coral spark"), ("fx/f.fx", text)), "fx");
        return read;
    }

    /// <summary>All recipes of the game; the pictures only matter by their names.</summary>
    static FxLib ReadAll()
    {
        var sprites = Directory.GetFiles(Path.Combine(Repository.Root, "content", "effects", "sprites"), "*.svg")
            .Index().ToDictionary(file => Path.GetFileNameWithoutExtension(file.Item), file => (file.Index, 1));
        var read = new FxLib(FxPage.Load(new Picture(1024, 128), sprites));
        read.ReadFolder(new FolderSource(Path.Combine(Repository.Root, "content")), "effects");
        return read;
    }
}
