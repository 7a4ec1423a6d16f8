using System.Runtime.InteropServices;

namespace Mirevo.Client.Battle;

public sealed partial class BattleChessLeaveOrEnterSystem
{
    const int LastCell = 7;

    readonly List<Entity> _opponents = [];
    Archetype _opponentType = null!;

    void CreateOpponentType() => _opponentType = Entities.GetArchetype(ComponentType.Of<AreaOwner>(), ComponentType.Of<PerformerResLoadEnable>(),
        ComponentType.Of<CharacterPerformerType>(), ComponentType.Of<CurrentModelPath>(), ComponentType.Of<Position>(), ComponentType.Of<Rotate>(),
        ComponentType.Of<Scale>(), ComponentType.Of<AnimationId>(), ComponentType.Of<RefreshTrans>(), ComponentType.Of<ShaderId>(),
        ComponentType.Of<ConfigIndex>(), ComponentType.Of<PlayerOwner>());

    /// <summary>Until the fight is there, copies of the opponent's pieces stand for its fighters.</summary>
    void CreateOpponents(ChessPlayerBridge watched, ChessPlayerBridge enemy)
    {
        var board = enemy.playerCPPCore.current_formation;
        for (int y = 0, rows = board.Count; y < rows; y++)
        {
            var row = board[y];
            for (int x = 0, cells = row.Count; x < cells; x++)
            {
                if (row[x] is not { id: not 0 and var id }) continue;
                var piece = Entities.Create(_opponentType);
                _opponents.Add(piece);
                Fill(piece, (int)watched.ID, (int)enemy.ID, (int)id, new Vector3(LastCell - x, 0, LastCell - y));
            }
        }
    }

    void Fill(Entity piece, int area, int owner, int id, Vector3 place)
    {
        var figure = BattleChessInfoConfigManager.instance?.FindIndexById(id) ?? -1;
        Entities.Write<AreaOwner>(piece).index = area;
        Entities.Write<PlayerOwner>(piece).playerIndex = owner;
        Entities.Write<ConfigIndex>(piece).configIndex = BattleCharacterConfigManager.instance?.FindIndexById(id) ?? -1;
        Entities.Write<CurrentModelPath>(piece).resPath = StringMap.Instance.GetKey(SkinHelper.GetChessSkinPathByConfigIndex(owner, figure));
        Entities.Write<Position>(piece) = new Position { position = place, version = 1 };
        Entities.Write<Rotate>(piece) = new Rotate { rotate = Facing.Back, version = 1 };
        Entities.Write<Scale>(piece) = new Scale { scale = Vector3.One, version = 1 };
        Entities.Write<AnimationId>(piece) = new AnimationId { currentAction = AnimationId.Action.IDLE, version = 1 };
        Entities.Write<ShaderId>(piece) = new ShaderId { currentType = ShaderId.Type.NORMAL, version = 1 };
    }

    void EndOpponents()
    {
        if (_opponents.Count == 0) return;
        Entities.Destroy(CollectionsMarshal.AsSpan(_opponents));
        _opponents.Clear();
    }
}
