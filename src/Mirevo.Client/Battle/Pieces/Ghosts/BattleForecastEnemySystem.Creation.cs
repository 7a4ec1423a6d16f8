namespace Mirevo.Client.Battle;

public sealed partial class BattleForecastEnemySystem
{
    /// <summary>Owns the creeps.</summary>
    internal const int Nobody = 8;

    Archetype _ghostType = null!;

    void CreateGhostType() => _ghostType = Entities.GetArchetype(ComponentType.Of<AreaOwner>(), ComponentType.Of<ChessInfoConfigIndex>(),
        ComponentType.Of<PerformerResLoadEnable>(), ComponentType.Of<CharacterPerformerType>(), ComponentType.Of<CurrentModelPath>(),
        ComponentType.Of<Position>(), ComponentType.Of<Rotate>(), ComponentType.Of<Scale>(), ComponentType.Of<AnimationId>(),
        ComponentType.Of<RefreshTrans>(), ComponentType.Of<ShaderId>(), ComponentType.Of<ConfigIndex>(), ComponentType.Of<ForeastChess>(),
        ComponentType.Of<PlayerOwner>());

    void CreateGhost(Entity piece, int viewer)
    {
        var model = Entities.Get<CurrentModelPath>(piece); // a piece that comes from a hidden bench still wears its mask
        var ghost = Create(viewer, Entities.Get<ConfigIndex>(piece).configIndex,
            new CurrentModelPath { resPath = model.backupResPath != 0 ? model.backupResPath : model.resPath });
        Entities.Write<PlayerOwner>(ghost) = Entities.Get<PlayerOwner>(piece);
        Entities.Write<ForeastChess>(ghost).attachChessEntity = piece;
        Entities.Buffer<ChessForecastData>(piece).Add(new ChessForecastData { currentEnemy = viewer, forecastEntity = ghost });
    }

    void CreateCreep(int viewer, int id, Vector3 cell)
    {
        var figures = BattleChessInfoConfigManager.instance;
        var model = figures?.FindIndexById(id) is { } row and >= 0 ? StringMap.Instance.GetKey(figures.modelConfigArray[row].Mesh) : 0;
        var ghost =
            Create(viewer, BattleCharacterConfigManager.instance?.FindIndexById(id) ?? -1, new CurrentModelPath { resPath = model });
        Entities.Write<PlayerOwner>(ghost).playerIndex = Nobody;
        Entities.Write<Position>(ghost) = new Position { position = Mirrored(cell), version = 1 };
    }

    Entity Create(int viewer, int row, in CurrentModelPath model)
    {
        var ghost = Entities.Create(_ghostType);
        Entities.Write<AreaOwner>(ghost).index = viewer;
        Entities.Write<ConfigIndex>(ghost).configIndex = row;
        Entities.Write<CurrentModelPath>(ghost) = model;
        Entities.Write<Rotate>(ghost) = new Rotate { rotate = Facing.Back, version = 1 };
        Entities.Write<Scale>(ghost) = new Scale { scale = Vector3.One, version = 1 };
        Entities.Write<AnimationId>(ghost) = new AnimationId { currentAction = AnimationId.Action.IDLE, version = 1 };
        Entities.Write<ShaderId>(ghost) = new ShaderId { currentType = ShaderId.Type.ALPHA, version = 1 };
        return ghost;
    }
}
