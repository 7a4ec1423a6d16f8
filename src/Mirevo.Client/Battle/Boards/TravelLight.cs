namespace Mirevo.Client.Battle;

/// <summary>Pieces grow out of the light in which they come to a board, and vanish into the one in which they leave it.</summary>
static class TravelLight
{
    public const float Smallest = .02f;

    /// <summary>Seconds.</summary>
    public const float Time = .3f;

    /// <summary>Smaller figures are on their way.</summary>
    const float Visible = .3f;

    public static bool Hides(Node figure) => figure.LocalScale.X < Visible;

    /// <summary>To be called once the light is there. The figure stays small until the next one is made.</summary>
    public static readonly BattleBindPerformerSystem.OnCreateComplete Leave = static (_, piece) =>
    {
        var entities = BattleWorld.instance!.entityManager;
        if (!entities.TryGet<SinglePerformerData>((Entity)piece!, out var shown) || entities.GetObject<Node>(shown.model) is not { } figure)
            return;
        entities.Add<DeadData>(shown.model); // no bar
        entities.Add(shown.model, new ScaleInterpolation { startScale = figure.LocalScale, endScale = figure.LocalScale * Smallest });
        entities.Add(shown.model, new InterpolationTime { time = Time });
    };

    public static void Arrive(Entity piece, float time = Time)
    {
        var entities = BattleWorld.instance!.entityManager;
        if (!entities.TryGet<Scale>(piece, out var size) || !entities.Has<Rotate>(piece))
            return;
        entities.Write<Scale>(piece) = new Scale { scale = new Vector3(Smallest), version = (byte)(size.version + 1) };
        entities.Add(piece, new SimpleScaleAnim { startScale = new Vector3(Smallest), endScale = Vector3.One });
        entities.Add(piece, new SimpleKeepTime { time = time });
    }
}
