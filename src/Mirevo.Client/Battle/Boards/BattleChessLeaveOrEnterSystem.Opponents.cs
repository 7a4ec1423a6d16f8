/*
 * Makes copies of the pieces that a player is going to meet, and takes them away again.
 * CreateOpponents puts the enemy's formation into the watched player's area, CreateCreeps puts the
 * creeps of the round on the board of each living player, and both go through CreateOpponent.
 * _opponents holds the copies until EndOpponents, and OnUpdate takes an empty list to mean that no
 * creeps have been made. CreateOpponentType has to run before the first copy.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Client.Battle;

public sealed partial class BattleChessLeaveOrEnterSystem
{
    const int LastCell = 7;

    readonly List<Entity> _opponents = [];
    Archetype _opponentType = null!;

    /// <summary>
    /// AreaOwner together with PerformerResLoadEnable lets BattleAreaPerformerVisbleSystem find the
    /// piece and decide whether it is shown.
    /// </summary>
    void CreateOpponentType() =>
        _opponentType = Entities.GetArchetype(ComponentType.Of<AreaOwner>(), ComponentType.Of<PerformerResLoadEnable>(),
            ComponentType.Of<CharacterPerformerType>(), ComponentType.Of<CurrentModelPath>(), ComponentType.Of<Position>(),
        ComponentType.Of<Rotate>(), ComponentType.Of<Scale>(), ComponentType.Of<AnimationId>(), ComponentType.Of<RefreshTrans>(),
        ComponentType.Of<ShaderId>(), ComponentType.Of<ConfigIndex>(), ComponentType.Of<PlayerOwner>());

    /// <summary>Until the fight is there, copies of the opponent's pieces stand for its fighters.</summary>
    void CreateOpponents(ChessPlayerBridge watched, ChessPlayerBridge enemy)
    {
        var board = enemy.playerCPPCore.current_formation;
        for (int y = 0, rows = board.Count; y < rows; y++)
        {
            var row = board[y];
            for (int x = 0, cells = row.Count; x < cells; x++)
            {
                // An empty cell is null or has the id 0.
                if (row[x] is { id: not 0 and var id })
                    CreateOpponent((int)watched.ID, (int)enemy.ID, (int)id, x, y);
            }
        }
    }

    void CreateCreeps(in GamePresentation match)
    {
        // Done for all boards at once, so the creeps are there too when another player is watched
        // later in the round.
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            if (player.playerCPPCore.is_dead)
                continue;
            foreach (var creep in match.creeps)
                CreateOpponent((int)player.ID, BattleForecastEnemySystem.Nobody, (int)creep.id, creep.x, creep.y);
        }
    }

    /// <param name="x">Its cell, as its owner sees it.</param>
    void CreateOpponent(int area, int owner, int id, int x, int y)
    {
        var piece = Entities.Create(_opponentType);
        _opponents.Add(piece);
        // Serves just to find the skin; ConfigIndex below comes from another table. Both are -1
        // without their manager.
        var figure = BattleChessInfoConfigManager.instance?.FindIndexById(id) ?? -1;
        // The board on which it stands. The player it comes from goes into PlayerOwner.
        Entities.Write<AreaOwner>(piece).index = area;
        Entities.Write<PlayerOwner>(piece).playerIndex = owner;
        Entities.Write<ConfigIndex>(piece).configIndex = BattleCharacterConfigManager.instance?.FindIndexById(id) ?? -1;
        Entities.Write<CurrentModelPath>(piece).resPath =
            StringMap.Instance.GetKey(SkinHelper.GetChessSkinPathByConfigIndex(owner, figure));
        // Turned round on both axes, as it stands opposite the owner of the board: the cell (0, 1)
        // lies at x = 7, z = 6.
        Entities.Write<Position>(piece) = new Position { position = new Vector3(LastCell - x, 0, LastCell - y), version = 1 };
        Entities.Write<Rotate>(piece) = new Rotate { rotate = Facing.Back, version = 1 };
        Entities.Write<Scale>(piece) = new Scale { scale = Vector3.One, version = 1 };
        Entities.Write<AnimationId>(piece) = new AnimationId { currentAction = AnimationId.Action.IDLE, version = 1 };
        Entities.Write<ShaderId>(piece) = new ShaderId { currentType = ShaderId.Type.NORMAL, version = 1 };
    }

    void EndOpponents()
    {
        if (_opponents.Count == 0)
            return;
        Entities.Destroy(CollectionsMarshal.AsSpan(_opponents));
        _opponents.Clear();
    }
}
