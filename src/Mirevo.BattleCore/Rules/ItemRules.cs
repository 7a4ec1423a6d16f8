namespace Mirevo.BattleCore;

/// <summary>Items in the warehouse, on pieces and on the ground.</summary>
sealed class ItemRules(MatchRules match)
{
    const int RefreshToken = 6063;
    const int BetterRefreshToken = 6064;
    const int ExperienceBook = 6066;
    const int BetterOdds = 2;
    const int BookExperience = 6;

    MatchContent Content => match.Content;

    /// <summary>How many more items the player can hold.</summary>
    public int Room(PlayerState player)
    {
        var room = 0;
        foreach (var item in player.Warehouse)
            room += item.IsEmpty ? 1 : 0;
        foreach (var item in player.Ground)
            room += item.IsEmpty ? 1 : 0;
        return room;
    }

    /// <summary>All items of a player: stored, lying on the ground and worn.</summary>
    public int CountOf(PlayerState player)
    {
        var worn = player.Board.Concat(player.Bench).Where(piece => piece is { IsShadow: false }).Sum(piece => piece!.ItemCount);
        return player.Warehouse.Length + player.Ground.Length - Room(player) + worn;
    }

    public Item Create(PlayerState player, int id)
    {
        var item = new Item(id, match.NextHandle());
        match.Tell(HappeningKind.ItemCreated, player, item.Handle, id);
        return item;
    }

    /// <summary>Into the warehouse, or onto the ground when that is full. False when neither has room.</summary>
    public bool Store(PlayerState player, Item item)
    {
        var slot = Array.FindIndex(player.Warehouse, stored => stored.IsEmpty);
        if (slot < 0)
            return Drop(player, new GroundItem(item, match.State.Round, 0, 0, 0, DropOrigin.Synergy));
        player.Warehouse[slot] = item;
        return true;
    }

    public bool Drop(PlayerState player, GroundItem dropped)
    {
        var place = Array.FindIndex(player.Ground, item => item.IsEmpty);
        if (place < 0)
            return false;
        player.Ground[place] = dropped;
        match.Tell(HappeningKind.ItemDropped, player, dropped.Item.Handle, dropped.Item.Id);
        return true;
    }

    /// <summary>Lays a new item on a cell of the player's board. False without such an item, such a cell or room.</summary>
    public bool DropNew(PlayerState player, int id, int x, int y) =>
        Content.Equipment.ContainsKey(id) && (uint)x < PlayerState.BoardColumns && (uint)y < PlayerState.BoardColumns
        && player.Ground.Any(item => item.IsEmpty)
        && Drop(player, new GroundItem(Create(player, id), match.State.Round, 0, x, y, DropOrigin.Battle));

    public bool PickUp(PlayerState player, int handle)
    {
        var place = Array.FindIndex(player.Ground, item => item.Item.Handle == handle && handle != 0);
        var slot = Array.FindIndex(player.Warehouse, item => item.IsEmpty);
        if (place < 0 || slot < 0)
            return false;
        player.Warehouse[slot] = player.Ground[place].Item;
        player.Ground[place] = default;
        match.Tell(HappeningKind.ItemPicked, player, handle, player.Warehouse[slot].Id);
        return true;
    }

    /// <summary>What was left lying goes into the warehouse as far as that has room.</summary>
    public void Sweep(PlayerState player)
    {
        foreach (var item in player.Ground.ToArray())
            if (!item.IsEmpty && !PickUp(player, item.Item.Handle))
                return;
    }

    /// <summary>Takes everything off a piece that is about to go.</summary>
    public void Strip(PlayerState player, Piece piece)
    {
        foreach (ref var item in piece.Items.AsSpan())
        {
            if (item.IsEmpty)
                continue;
            Store(player, item);
            item = default;
        }
    }

    public void MoveAll(PlayerState player, Piece from, Piece to)
    {
        foreach (ref var item in from.Items.AsSpan())
        {
            if (!item.IsEmpty && Wear(to, item))
                item = default;
        }
        Strip(player, from);
    }

    public bool Use(PlayerState player, int pieceHandle, int itemHandle)
    {
        var slot = InWarehouse(player, itemHandle);
        if (slot < 0 || Reachable(player, pieceHandle) is not { } piece)
            return false;
        if (Content.Equipment[player.Warehouse[slot].Id].IsConsumable || !Wear(piece, player.Warehouse[slot]))
            return false;
        player.Warehouse[slot] = default;
        match.Tell(HappeningKind.ItemUsed, player, pieceHandle, itemHandle);
        return true;
    }

    public bool TakeOff(PlayerState player, int itemHandle)
    {
        var store = Array.FindIndex(player.Warehouse, item => item.IsEmpty);
        if (store < 0 || Worn(player, itemHandle, out var piece) is var slot && slot < 0)
            return false;
        player.Warehouse[store] = piece!.Items[slot];
        piece.Items[slot] = default;
        return true;
    }

    public bool Transfer(PlayerState player, int itemHandle, int pieceHandle)
    {
        var slot = Worn(player, itemHandle, out var from);
        if (slot < 0 || Reachable(player, pieceHandle) is not { } to || to == from || !Wear(to, from!.Items[slot]))
            return false;
        from.Items[slot] = default;
        match.Tell(HappeningKind.ItemUsed, player, pieceHandle, itemHandle);
        return true;
    }

    /// <summary>Makes an item out of others. A result for which a worn item was used stays on the piece that wore it.</summary>
    public bool Craft(PlayerState player, int targetId, int[] handles)
    {
        if (!Content.Equipment.TryGetValue(targetId, out var target) || target.Materials.Length == 0)
            return false;
        if (handles.Length != target.Materials.Length || handles.Distinct().Count() != handles.Length)
            return false;

        Piece? wearer = null;
        var ids = new List<int>();
        foreach (var handle in handles)
        {
            var slot = InWarehouse(player, handle);
            if (slot >= 0)
            {
                ids.Add(player.Warehouse[slot].Id);
                continue;
            }
            var piece = Wearer(player, handle, out slot);
            if (slot < 0 || wearer is not null && wearer != piece)
                return false;
            wearer = piece;
            ids.Add(piece!.Items[slot].Id);
        }
        if (!ids.Order().SequenceEqual(target.Materials.Order()))
            return false;

        foreach (var handle in handles)
            Lose(player, handle);
        var item = Create(player, targetId);
        if (wearer is null || !Wear(wearer, item))
            Store(player, item);
        player.Crafted.Add(new CraftedItem(match.State.Round, targetId));
        match.Recorder.Record(player).Crafted.Add(targetId);
        return true;
    }

    public bool Consume(PlayerState player, int handle)
    {
        var slot = InWarehouse(player, handle);
        if (slot < 0)
            return false;
        var id = player.Warehouse[slot].Id;
        switch (id)
        {
            case RefreshToken: match.Shops.Fill(player, automatic: false); break;
            case BetterRefreshToken: match.Shops.Fill(player, automatic: false, BetterOdds); break;
            case ExperienceBook when player.Level < match.Mode.HighestLevel: match.Purse.AddExperience(player, BookExperience); break;
            default: return false;
        }
        player.Warehouse[slot] = default;
        match.Tell(HappeningKind.ItemConsumed, player, id, handle);
        return true;
    }

    /// <summary>Gives an item of the warehouse to another player, on whose ground it lands.</summary>
    public bool Give(PlayerState player, int handle, PlayerState to)
    {
        var slot = InWarehouse(player, handle);
        if (slot < 0)
            return false;
        var item = player.Warehouse[slot];
        if (!Drop(to, new GroundItem(item, match.State.Round, 0, 0, 0, DropOrigin.Teammate)))
            return false;
        player.Warehouse[slot] = default;
        match.Recorder.Record(player).GivenItems.Add(item.Id);
        match.Tell(HappeningKind.ItemLost, player, handle, item.Id);
        match.Tell(HappeningKind.ItemFromPlayer, to, handle, player.Index);
        return true;
    }

    void Lose(PlayerState player, int handle)
    {
        var slot = InWarehouse(player, handle);
        ref var item = ref player.Warehouse[0];
        if (slot >= 0)
            item = ref player.Warehouse[slot];
        else
            item = ref Wearer(player, handle, out slot)!.Items[slot];
        match.Tell(HappeningKind.ItemLost, player, handle, item.Id);
        item = default;
    }

    bool Wear(Piece piece, Item item)
    {
        var slot = Array.FindIndex(piece.Items, 0, match.Mode.ItemsPerPiece, worn => worn.IsEmpty);
        if (slot < 0)
            return false;
        piece.Items[slot] = item;
        return true;
    }

    static int InWarehouse(PlayerState player, int handle) =>
        handle == 0 ? -1 : Array.FindIndex(player.Warehouse, item => item.Handle == handle);

    // An own piece whose items may be changed now: on the bench always, on the board while line-ups are built.
    Piece? Reachable(PlayerState player, int handle)
    {
        var piece = player.Find(handle, out var cell);
        return piece is { IsShadow: false } && (cell.Area == Area.Bench || cell.Area == Area.Board && match.CanTouchBoard) ? piece : null;
    }

    int Worn(PlayerState player, int handle, out Piece? piece)
    {
        piece = Wearer(player, handle, out var slot);
        if (piece is not null && Reachable(player, piece.Handle) is null)
            slot = -1;
        return slot;
    }

    static Piece? Wearer(PlayerState player, int handle, out int slot)
    {
        slot = -1;
        if (handle == 0)
            return null;
        foreach (var piece in player.Bench.Concat(player.Board))
        {
            if (piece is null or { IsShadow: true })
                continue;
            slot = Array.FindIndex(piece.Items, item => item.Handle == handle);
            if (slot >= 0)
                return piece;
        }
        return null;
    }
}
