/*
 * Compares a player's new record with what the client was shown last and raises callbacks for the
 * differences. Update gathers the differences while it overwrites the presentation, and a further
 * Update replaces them, so they have to be announced in between. Happenings must be passed in
 * before the parameterless Announce, because that one consults the picked handles they leave
 * behind. Advance stands apart and only carries running times over.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>A player and the client's presentation of it.</summary>
sealed unsafe class PlayerView(NativePlayerPresentation* shown)
{
    /// <summary>
    /// Handles found on the ground at the last comparison, with their ids. It lives on from one
    /// Update to the next as the base for what fell and what was lifted.
    /// </summary>
    readonly Dictionary<uint, uint> _ground = [];
    readonly List<(uint Handle, uint Id)> _fallen = [];
    readonly List<uint> _lifted = [];
    readonly HashSet<uint> _picked = [];
    readonly List<int> _changedShares = [];
    ulong _changed;
    int _goldHistory;
    int _brokenStreaks;
    int _fished;

    public NativePlayerPresentation* Shown => shown;

    /// <summary>Takes in the player's record. Nothing is announced yet.</summary>
    public void Update(NativePlayer* player)
    {
        // These counts must be read before Copy overwrites the lists. Each is the first index to
        // announce later: 3 entries before and 5 after announce 3 and 4, and a list that didn't
        // grow announces nothing.
        _goldHistory = shown->gold_history.Count;
        _brokenStreaks = shown->interrupt_continue_winning.Count;
        _fished = shown->fishing_chess.Count;
        CompareShares(player->duo_shadow_character_handles.Items, shown->ShadowSlot.Items);
        _changed = PlayerPresentationMirror.Copy(player, shown);
        // An allowance of 30 with 12 left gives 18 used; with 35 left it gives 0 rather than a
        // negative value.
        shown->ttq_used = Math.Max(shown->init_ttq - shown->current_ttq, 0);
        // Reads the ground items from the presentation, so it has to follow Copy.
        CompareGround();
    }

    /// <summary>Tells what <see cref="Update"/> found: what became of things on the ground, then values, then what lists gained.</summary>
    public void Announce()
    {
        foreach (var (handle, _) in _fallen)
            shown->onNewItemDrop(handle);
        foreach (var handle in _lifted)
        {
            // Leaving the ground counts as a pick only if a happening named this handle; otherwise
            // the item is lost.
            if (_picked.Contains(handle))
                shown->onNewItemPick(handle);
            else
                shown->onLostItem(handle);
        }
        // Picks count for one announcement only.
        _picked.Clear();

        PlayerPresentationMirror.Raise(shown, _changed);

        for (var i = _goldHistory; i < shown->gold_history.Count; i++)
            shown->onNewGoldHistory((uint)i);
        for (var i = _brokenStreaks; i < shown->interrupt_continue_winning.Count; i++)
            shown->onInterruptContinueWinningChanged((uint)i);
        for (var i = _fished; i < shown->fishing_chess.Count; i++)
            shown->onFishingNewChess((uint)i);
        foreach (var slot in _changedShares)
            shown->onShareSlotChanged(slot);
    }

    /// <summary>Tells what is new on the ground. Whatever else happens to these things comes after.</summary>
    public void AnnounceGround()
    {
        foreach (var (handle, id) in _fallen)
            shown->onCreateItem(handle, id);
    }

    /// <summary>Things that no field shows.</summary>
    public void Announce(in Happening happening, NativePlayer* player)
    {
        // A kind that isn't listed, or whose condition fails, raises nothing.
        switch (happening.Kind)
        {
            case HappeningKind.PieceBought: shown->onBuyChess((uint)happening.A); break;
            // A is an index into the upgrade history, and one at or past its end is passed over.
            // The entry is pinned only for the duration of the callback.
            case HappeningKind.PieceUpgraded when happening.A < player->upgrade_history.Count:
                fixed (NativeUpgradeNode* node = &player->upgrade_history[happening.A])
                    shown->onNewUpgrade(node);
                break;
            // Only remembered here; the callback follows once the item is seen to have left the
            // ground.
            case HappeningKind.ItemPicked: _picked.Add((uint)happening.A); break;
            case HappeningKind.ItemFromPlayer: shown->onItemDropFromOtherPlayers((uint)happening.A, (uint)happening.B); break;
            case HappeningKind.ItemUsed: shown->onUseEquipTo((uint)happening.A, (uint)happening.B); break;
            case HappeningKind.ItemConsumed: shown->onComsumedItem((uint)happening.A); break;
            case HappeningKind.ShopRefreshed: shown->onShopAutoRefresh(); break;
            case HappeningKind.ShopRefreshedByPlayer: shown->onShopManulRefresh(); break;
            case HappeningKind.PickOffered: shown->onNpickNRefreshed(happening.A); break;
            case HappeningKind.TeammateRequest: shown->onTeamateRequestChess((uint)happening.A); break;
            case HappeningKind.FightEnded when player->battle_reports.Count > 0:
                shown->onNewbattleResult(player->battleResults[^1].round);
                fixed (NativeBattleReport* report = &player->battle_reports[^1])
                    shown->onNewBattleReport(report);
                shown->onBattleEnd();
                break;
            case HappeningKind.PlayerDied: shown->onPlayerDead(); break;
        }
    }

    /// <summary>Counts running times on.</summary>
    public void Advance(NativePlayer* player)
    {
        shown->team_surrender_remain_time = player->surrender_remain_time;
        // Only a change of the whole part counts. From 4.9 to 4.2 nothing is stored or raised; at
        // 3.9 both happen.
        if ((int)shown->current_suspend_remain_CD != (int)player->suspend_remain_CD)
        {
            shown->current_suspend_remain_CD = player->suspend_remain_CD;
            shown->onSuspendCDUpdate();
        }
    }

    void CompareGround()
    {
        _fallen.Clear();
        _lifted.Clear();
        var items = shown->ground_items.Items;
        // TryAdd refuses a handle that is already known, so an item that stays put falls only
        // once.
        foreach (var item in items)
            if (_ground.TryAdd(item.equip_handle, item.id))
                _fallen.Add((item.equip_handle, item.id));
        // Every current handle is in the dictionary by now, so with unique handles equal counts
        // mean that nothing left. Known 1 and 2 against current 2 and 3 makes three entries
        // against two, and the search finds 1.
        if (_ground.Count == items.Length)
            return;
        foreach (var handle in _ground.Keys)
            if (!IsOnGround(handle))
                _lifted.Add(handle);
        foreach (var handle in _lifted)
            _ground.Remove(handle);
    }

    bool IsOnGround(uint handle)
    {
        foreach (var item in shown->ground_items.Items)
            if (item.equip_handle == handle)
                return true;
        return false;
    }

    /// <summary>
    /// A slot that the old list lacks counts as 0. New handles 7, 0, 9 against an old 7 mark only
    /// slot 2.
    /// </summary>
    void CompareShares(ReadOnlySpan<NativeDuoShadowCharacter> now, ReadOnlySpan<NativeDuoShadowCharacter> before)
    {
        _changedShares.Clear();
        for (var slot = 0; slot < now.Length; slot++)
        {
            var was = slot < before.Length ? before[slot].SrcHandle : 0;
            if (now[slot].SrcHandle != was)
                _changedShares.Add(slot);
        }
    }
}
