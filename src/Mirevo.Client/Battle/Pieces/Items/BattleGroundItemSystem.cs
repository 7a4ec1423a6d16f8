namespace Mirevo.Client.Battle;

/// <summary>Lets items fall down and lie on the boards.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleEnterGroup))]
public sealed class BattleGroundItemSystem : EntitySystem
{
    const float HopTime = .5f;

    /// <summary>A fighter may fall before the player's list of items tells what it leaves.</summary>
    const float LongestWait = 1;

    static readonly Vector3 _edge = new(7, 0, 7);

    readonly List<ShowGroundItem> _drops = [];

    /// <summary>Shows what a fighter drops as it falls.</summary>
    /// <param name="dropIndex">The creep's place in its round.</param>
    public void PushShowGroundItem(int dropIndex, uint currentRound, PlayerPresentation player) =>
        _drops.Add(new ShowGroundItem { currentRound = currentRound, dropIndex = dropIndex, player = player });

    /// <summary>Shows an item that somebody has given.</summary>
    public void PushShowGroundItem(uint handle, PlayerPresentation player) =>
        _drops.Add(new ShowGroundItem { handle = handle, player = player });

    protected override void OnUpdate()
    {
        if (_drops.Count == 0)
            return;
        if (BattleWorld.s_isDispose || BattleWorld.instance == null)
        {
            _drops.Clear();
            return;
        }
        var waiting = 0;
        for (var i = 0; i < _drops.Count; i++)
        {
            var drop = _drops[i];
            if (Find(ref drop) && TryShow(drop))
                continue;
            if ((drop.waited += DeltaTime) < LongestWait)
                _drops[waiting++] = drop;
        }
        _drops.RemoveRange(waiting, _drops.Count - waiting);
    }

    static bool Find(ref ShowGroundItem drop)
    {
        foreach (var item in drop.player.ground_items)
        {
            var isFound = drop.handle != 0 ? item.equip_handle == drop.handle
                : item.drop_round == drop.currentRound && (drop.dropIndex == -1 || item.drop_idx == drop.dropIndex);
            if (!isFound)
                continue;
            var isGiven = drop.handle != 0
                ? item.drop_type is DropItemType.DropFromDeadPlayer or DropItemType.GivedFromTeamMate : item.drop_from_player;
            drop.type = drop.handle == 0 && drop.dropIndex == -1 ? ShowGroundItem.DropType.GM
                : isGiven ? ShowGroundItem.DropType.FROM_PLAYER : ShowGroundItem.DropType.FROM_CREEP;
            (drop.handle, drop.pos) = (item.equip_handle, new Vector3(item.x, 0, item.y));
            return true;
        }
        return false;
    }

    /// <returns>False while the item has no entity yet.</returns>
    bool TryShow(in ShowGroundItem drop)
    {
        if (BattleLogicHelper.GetPlayer((uint)drop.player.index) is not { } owner
            || !owner.currentItemHandleMap.TryGetValue(drop.handle, out var item))
            return false;
        Entities.Add<PerformerResLoadEnable>(item);
        if (drop.type == ShowGroundItem.DropType.GM)
            Entities.Write<Position>(item) = new Position { position = drop.pos, version = 1 };
        else
        {
            Entities.Add(item, new MoveData { startPosition = drop.type == ShowGroundItem.DropType.FROM_PLAYER ? _edge : drop.pos,
                targetPostion = drop.pos });
            Entities.Add(item, new MoveDataKeepTime { totalTime = HopTime });
            Entities.Add(item, new FireFallMoveData { initSpeed = -1 });
        }
        var change = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.EquipDrop,
            PlayerPresenter = drop.player, Handle = drop.handle };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
        return true;
    }
}
