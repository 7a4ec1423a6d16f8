namespace Mirevo.Client.Battle;

/// <summary>Lets the figures of fighters give way to what hits them, and rise for their skills.</summary>
static class Jolts
{
    /// <summary>Seconds. Blows that follow each other faster shake a figure only once.</summary>
    const float Pause = .12f;

    struct LastJolt : IEntityData
    {
        public double time;
    }

    /// <param name="isStrong">A skill or a critical blow.</param>
    public static void Hit(Entity victim, Entity dealer, bool isStrong, EntityManager entities)
    {
        if (!isStrong && entities.TryGet<LastJolt>(victim, out var last) && Time.Now - last.time is >= 0 and < Pause)
            return;
        if (FigureOf(victim, entities) is not { } struck)
            return;
        entities.Add(victim, new LastJolt { time = Time.Now });
        var away = FigureOf(dealer, entities) is { } striker ? (struck.Node.Position - striker.Node.Position) with { Y = 0 } : default;
        away = away.LengthSquared() > .01f ? Vector3.Normalize(away) : default;
        if (isStrong)
            struck.Jolt(away * .26f, .2f, .9f, .45f);
        else
            struck.Jolt(away * .13f, .1f, .4f, .3f);
    }

    public static void Cast(Entity caster, EntityManager entities) => FigureOf(caster, entities)?.Jolt(default, -.28f, 0, .6f);

    /// <summary>Null for what nobody sees.</summary>
    static SkinRenderer? FigureOf(Entity fighter, EntityManager entities) =>
        !BattleCommandSystem.IsCatchingUp && entities.Exists(fighter) && entities.Has<VisibleState>(fighter)
        && entities.TryGet<SinglePerformerData>(fighter, out var shown)
        && entities.Exists(shown.model) ? entities.GetObject<Node>(shown.model)?.GetBelow<SkinRenderer>() : null;
}
