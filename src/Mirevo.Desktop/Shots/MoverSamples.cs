using static Mirevo.Desktop.SampleStage;

namespace Mirevo.Desktop;

/// <summary>Small things that parts of a scene or a window can do by themselves.</summary>
sealed class MoverSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        ["SampleFlash"] = () => UIBlinker.AddBlink(WindowShow.Template("Samples/SampleControls").Copy(), interval: .6f, duration: 0),
        ["SampleClip"] = ShowClip,
        ["SampleDepth"] = ShowDepth,
        ["SampleMovers"] = ShowMovers,
    };

    /// <summary>A wheel of cards behind a frame. Nothing sticks out of it.</summary>
    static void ShowClip()
    {
        Table();
        var frame = new Node("frame") { Position = new Vector3(0, 1.4f, 0) };
        frame.SetActive(false);
        var clip = frame.Add<MaterialRectComputer>();
        (clip.Min, clip.Max, clip.World) = (new Vector2(-1.8f, -.9f), new Vector2(1.8f, .9f), true);
        clip.BindRenderers = [.. Wheel(new Node("wheel", frame), 1.5f).Select(static card => card.Get<MeshRenderer>()!)];
        Begin();
    }

    /// <summary>Cards on a wheel: the lower ones are always in front.</summary>
    static void ShowDepth()
    {
        Table();
        foreach (var card in Wheel(new Node("wheel") { Position = new Vector3(0, 1.6f, 0) }, .9f))
            card.Add<RenderLayerSortor>();
        Begin();
    }

    /// <summary>From left to right: a chest that turns, cards that lie another way each time, and one that runs in a square.</summary>
    static void ShowMovers()
    {
        Table();
        SceneShow.Add("chest_wood", new Vector3(-2.6f, 0, 0), 0).Add<RotateXYZ>().YSpeed = 60;
        for (var i = 0; i < 3; i++)
            Card(new Vector3(-.9f + .9f * i, .6f, 0), i).Add<RandomRotation>();
        var runner = Card(default, 3);
        Begin();
        Vector3[] corners = [new(2, .4f, 0), new(3.4f, .4f, 0), new(3.4f, 1.8f, 0), new(2, 1.8f, 0)];
        ObjectPathMover.StartMove(runner, [.. Enumerable.Range(0, 400).Select(i => corners[i % corners.Length])], speed: 1.4f);
    }

    static List<Node> Wheel(Node hub, float radius)
    {
        const int Cards = 7;
        hub.Add<RotateXYZ>().ZSpeed = 25;
        var cards = new List<Node>();
        for (var i = 0; i < Cards; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Cards);
            var card = Card(hub.Position + new Vector3(radius * cos, radius * sin, 0), i);
            card.SetParent(hub);
            card.SetActive(true);
            cards.Add(card);
        }
        return cards;
    }

    static Node Card(Vector3 place, int color)
    {
        string[] colors = ["coral", "amber", "leaf", "tide", "sky", "plum", "mist"];
        return Add<FilledQuad>(place, .8f, Plain(color: colors[color])).Node;
    }
}
