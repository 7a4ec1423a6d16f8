/*
 * Matches the client's presentations to the pieces in the game record, by piece handle. Update
 * comes first for each report: it stamps every view it meets with the report's number and notes
 * which are new and which were not met. AnnounceNew, AnnounceChanges and RemoveGone then raise the
 * callbacks from those notes, in that order. Views are kept from one report to the next, so a
 * piece that moves or changes owner keeps its presentation.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Keeps one presentation for every piece on a bench or a board, made and removed through the client.</summary>
sealed unsafe class PieceViews(NativePresentationCreator* creator)
{
    readonly Dictionary<uint, PieceView> _views = [];
    readonly Dictionary<uint, Share> _shares = [];
    readonly List<PieceView> _created = [];
    readonly List<PieceView> _gone = [];
    int _report;

    /// <summary>Brings all presentations up to the record. Nothing is announced yet.</summary>
    public void Update(NativeGame* game)
    {
        _report++;
        _created.Clear();
        // Has to come before the walk over the pieces, which looks up each one's share.
        FindShares(game);
        foreach (ref var player in game->players.Items)
        {
            Span<NativeChessCharacter> bench = player.bag[0];
            for (var slot = 0; slot < bench.Length; slot++)
                Update(bench[slot], player.id, position: 0, x: 0, y: 0, slot);
            for (var y = 0; y < PlayerState.BoardRows; y++)
                for (var x = 0; x < PlayerState.BoardColumns; x++)
                    Update(player.formation[y][x], player.id, position: 1, x, y);
        }

        // Missing views are only noted here; they stay in _views until RemoveGone has told the
        // client.
        _gone.Clear();
        foreach (var view in _views.Values)
            if (view.Told != _report)
                _gone.Add(view);
    }

    public void AnnounceNew()
    {
        foreach (var view in _created)
            view.Shown->onCreated();
    }

    public void AnnounceChanges(ReadOnlySpan<nint> players)
    {
        foreach (var view in _views.Values)
        {
            // A gone view holds old data, and a new one has just had onCreated, so neither has
            // changes to report.
            if (view.Told != _report || _created.Contains(view))
                continue;
            // The owner's number serves as index because GameMirror lets only players through
            // whose id equals their place.
            view.Announce((NativePlayerPresentation*)players[view.Shown->info.owner_idx]);
        }
    }

    /// <summary>Removes the presentations of pieces that are no longer there.</summary>
    /// <param name="sold">Handles of the sold ones; the others were used up.</param>
    public void RemoveGone(HashSet<int> sold)
    {
        foreach (var view in _gone)
        {
            var handle = view.Shown->info.character.handle;
            if (sold.Contains((int)handle))
                view.Shown->onSelled();
            else
                view.Shown->onConsumed();
            _views.Remove(handle);
            creator->removeChess(view.Shown);
        }
        _gone.Clear();
    }

    public void RemoveAll()
    {
        foreach (var view in _views.Values)
            creator->removeChess(view.Shown);
        _views.Clear();
    }

    void Update(in NativeChessCharacter piece, int owner, int position, int x, int y, int bench = 0)
    {
        if (piece.handle == 0)
            return;
        if (!_views.TryGetValue(piece.handle, out var view))
        {
            var shown = creator->createChess();
            // The piece stays without a view for now; the next report asks the client again.
            if (shown == null)
                return;
            _views.Add(piece.handle, view = new(shown));
            _created.Add(view);
        }

        // An unshared piece gets the default share, whose Source of 0 cannot equal its handle.
        // With source 7 and copy 9, both pieces get the same slot and handles, but only 7 is
        // marked as source.
        var share = _shares.GetValueOrDefault(piece.handle);
        view.Told = _report;
        view.Update(new()
        {
            character = piece,
            position = position,
            x = x,
            y = y,
            bagidx = bench,
            owner_idx = owner,
            isShadowSrc = share.Source == piece.handle ? 1 : 0,
            isShadowTarget = piece.isDuoShadow,
            share_slot_idx = share.Slot,
            share_src_handle = (int)share.Source,
            share_target_hadnle = (int)share.Copy,
        });
    }

    void FindShares(NativeGame* game)
    {
        _shares.Clear();
        foreach (ref var player in game->players.Items)
        {
            var slots = player.duo_shadow_character_handles.Items;
            for (var slot = 0; slot < slots.Length; slot++)
            {
                var share = new Share(slot, slots[slot].SrcHandle, slots[slot].TargetHandle);
                // A handle of 0 is an empty side of the slot and must not become a key.
                if (share.Source != 0)
                    _shares[share.Source] = share;
                if (share.Copy != 0)
                    _shares[share.Copy] = share;
            }
        }
    }

    readonly record struct Share(int Slot, uint Source, uint Copy);
}
