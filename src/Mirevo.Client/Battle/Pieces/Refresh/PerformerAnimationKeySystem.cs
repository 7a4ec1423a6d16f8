namespace Mirevo.Client.Battle;

/// <summary>Dust and sparks at the moments that the animations of the figures report.</summary>
public sealed class PerformerAnimationKeySystem : EntitySystem
{
    const int Entering = 0, Landing = 1;
    const float KeepTime = .1f;

    Archetype _type = null!;

    /// <param name="key">0 for a piece that enters the board, 1 for one that lands.</param>
    /// <param name="position">In the world.</param>
    public readonly record struct KeyAnim(int key, Vector3 position);

    public List<KeyAnim> keyAnims { get; set; } = [];

    protected override void OnCreate() =>
        _type = Entities.GetArchetype(ComponentType.Of<AutoLoadNode>(), ComponentType.Of<AutoDestroyKeepTime>());

    protected override void OnUpdate()
    {
        if (keyAnims.Count == 0)
            return;
        var config = BattleConfig.Instance;
        foreach (var (key, position) in keyAnims)
        {
            var path = key switch { Entering => config.ChessmanEnterStageRes, Landing => config.ChessmanLandRes, _ => null };
            if (string.IsNullOrEmpty(path))
                continue;
            var loader = Entities.Create(_type);
            Entities.Write<AutoLoadNode>(loader) = new AutoLoadNode
            {
                isAutoDestroyLoadComplete = true, resPath = StringMap.Instance.GetKey(path), position = position, scale = Vector3.One,
                rotate = Quaternion.Identity,
            };
            Entities.Write<AutoDestroyKeepTime>(loader) = new AutoDestroyKeepTime { destroyTime = KeepTime, isUsedPool = true };
        }
        keyAnims.Clear();
    }
}
