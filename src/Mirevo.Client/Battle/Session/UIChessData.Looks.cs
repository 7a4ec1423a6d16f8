namespace Mirevo.Client.Battle;

public partial struct UIChessData
{
    /// <summary>What shows the piece in the scene now: its fighter during a fight. The null entity if nothing does.</summary>
    public readonly Entity battleCharacterOnlyshow
    {
        get
        {
            if (TryGet<BattleCharacterPerformerData>(sourceEntity, out var fighters))
                return Has<VisibleState>(fighters.selfPerformerEntity) ? fighters.selfPerformerEntity
                    : Has<VisibleState>(fighters.enemyPerformerEntity) ? fighters.enemyPerformerEntity : default;
            if (TryGet<ChessCharacterData>(sourceEntity, out var shown))
                return Has<SinglePerformerData>(shown.chessDataEntity) ? shown.chessDataEntity : GhostOf(shown.chessDataEntity);
            return Has<CharacterPerformerType>(sourceEntity) || Has<ForeastChess>(sourceEntity) ? sourceEntity : default;
        }
    }

    /// <summary>Whether the piece has a figure.</summary>
    public readonly bool IsVailModel => Has<SinglePerformerData>(battleCharacterOnlyshow);

    public readonly bool IsDead => Has<RemoveState>(battleCharacterOnlyshow);

    /// <summary>The figure. Null if the piece has none.</summary>
    public readonly Node? ModelRoot =>
        TryGet<SinglePerformerData>(battleCharacterOnlyshow, out var shown) ? Entities.GetObject<Node>(shown.model) : null;

    /// <summary>
    /// Column of the cell, or place on the bench. Follows the figure while that moves. Can be set for cards outside matches.
    /// </summary>
    public int PosX
    {
        readonly get =>
            TryGetPlace(out var place) ? (int)MathF.Floor(place.X) : !HasPiece ? _posX : isInBoard ? CharacterInfo.x : CharacterInfo.bagidx;
        init => _posX = value;
    }

    /// <summary>Row of the cell.</summary>
    public readonly int PosY => TryGetPlace(out var place) ? (int)MathF.Floor(place.Z) : HasPiece ? CharacterInfo.y : 0;

    /// <summary>A fighter's present skill, or that of the card.</summary>
    public readonly SkillRes battleSkillRes =>
        CheckBattleCharacter(out var fighter) && TryGet<CurrentSkillId>(fighter, out var skill) ? new((uint)skill.skillId) : Res!.Skill;

    public readonly bool CheckBoardCharacter(out Entity battleCharacterEntity)
    {
        battleCharacterEntity = battleCharacterOnlyshow;
        return battleCharacterEntity != default;
    }

    /// <summary>Whether it takes part in a fight.</summary>
    public readonly bool CheckBattleCharacter(out Entity battleCharacterEntity) =>
        CheckBoardCharacter(out battleCharacterEntity) && !Has<ChessPerformer>(battleCharacterEntity)
        && !Has<ForeastChess>(battleCharacterEntity);

    /// <summary>The ghost that the player being watched sees.</summary>
    static Entity GhostOf(Entity shown)
    {
        if (!Has<ChessForecastData>(shown) || BattleLogicHelper.LockPlayer is not { } watcher)
            return default;
        foreach (var ghost in Entities.Buffer<ChessForecastData>(shown))
            if (ghost.currentEnemy == watcher.ID && Has<SinglePerformerData>(ghost.forecastEntity))
                return ghost.forecastEntity;
        return default;
    }

    readonly bool TryGetPlace(out Vector3 place)
    {
        var isPlaced = TryGet<Position>(battleCharacterOnlyshow, out var position) && position.version != 0;
        place = position.position;
        return isPlaced;
    }
}
