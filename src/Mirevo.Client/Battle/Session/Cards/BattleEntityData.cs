namespace Mirevo.Client.Battle;

/// <summary>Something of a match that is shown by an entity.</summary>
public abstract class BattleEntityData
{
    /// <summary>The null entity if nothing shows it.</summary>
    public Entity Entity;

    /// <summary>The figure can be used.</summary>
    public bool IsVailModel => Entity != default && GetCharacterPerformer() is not null && !IsDead;

    public bool IsDead => Entities.Has<RemoveState>(Entity);

    public bool IsBattleEntity => Entity != default && Entities.Has<CharacterPerformerType>(Entity);

    public int GridPosX => (int)MathF.Floor(GetEntityData<Position>().position.X);

    public int GridPosY => (int)MathF.Floor(GetEntityData<Position>().position.Z);

    public Node? ModelRoot => GetCharacterPerformer()?.Node;

    static EntityManager Entities => BattleWorld.instance!.entityManager;

    /// <returns>Null while there is no figure.</returns>
    public CharacterPerformer? GetCharacterPerformer()
    {
        if (!Entities.Exists(Entity))
            return null;
        var shown = Entities.TryGet<ChessCharacterData>(Entity, out var piece) && !Entities.Has<SinglePerformerData>(Entity)
            ? piece.chessDataEntity : Entity;
        return Entities.TryGet<SinglePerformerData>(shown, out var figure) ? Entities.GetObject<CharacterPerformer>(figure.model) : null;
    }

    /// <returns>Zeros if the entity has none.</returns>
    public T GetEntityData<T>() where T : unmanaged, IEntityData => Entities.TryGet<T>(Entity, out var data) ? data : default;
}
