namespace Mirevo.Client.Battle;

public sealed class ChessPlayerHPSpriteSystem : EntitySystem
{
    const float HIDE_TIME = 3;

    Query _shown = null!;

    protected override void OnCreate() => _shown = Find().With<ChessPlayerHPSprite>().Build();

    protected override void OnUpdate()
    {
        foreach (var entity in _shown.Each())
            if (Entities.GetObject<ChessPlayerHPSprite>(entity) is { } sign && (sign.currentTime += DeltaTime) >= HIDE_TIME)
                sign.Node.SetActive(false);
    }
}
