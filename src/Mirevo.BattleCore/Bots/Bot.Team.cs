namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    // What an item must be worth on a partner's piece, in percent of what it is worth here.
    const int WorthParting = 150;

    PlayerState? Mate => Array.Find(_state.Players, other => other != _self && other.Team == _self.Team && !other.IsDead);

    /// <summary>What it does for its partner in the team mode: shares the pieces that help most, and items.</summary>
    IEnumerable<Command> Help()
    {
        if (Mate is not { } mate)
            yield break;
        if (_mode.CanSharePieces)
            foreach (var command in Share(mate))
                yield return command;
        if (!_mode.CanSendItems)
            yield break;
        foreach (var command in Give(mate))
            yield return command;
    }

    /// <summary>Gives what nobody here wears, and in each round one item more that is worth much more over there.</summary>
    IEnumerable<Command> Give(PlayerState mate)
    {
        var places = Fighters(mate).SelectMany(piece => Enumerable.Repeat(piece, _mode.ItemsPerPiece - piece.ItemCount)).ToList();
        var hasParted = IsStandIn; // a stand-in gives away nothing that is in use
        foreach (var item in Items().OrderBy(WorthHere).ToArray())
        {
            if (places.MaxBy(piece => WorthOn(piece, item.Id)) is not { } wearer)
                yield break;
            var worth = WorthHere(item);
            if (worth > 0 && (hasParted || WorthOn(wearer, item.Id) * 100 < worth * WorthParting))
                continue;
            hasParted |= worth > 0;
            places.Remove(wearer);
            if (WearerOf(item.Handle) is not null)
                yield return new Command(CommandKind.TakeOffItem, item.Handle);
            yield return new Command(CommandKind.GiveItemToTeammate, item.Handle);
        }

        long WorthHere(Item item) =>
            Fighters().FirstOrDefault(piece => piece.Items.Contains(item)) is { } wearer ? WorthOn(wearer, item.Id) : 0;
    }

    IEnumerable<Command> Share(PlayerState mate)
    {
        var slots = _self.ShareSlots.Length;
        var best = Pieces().OrderByDescending(piece => IsWished(piece.Id)).ThenByDescending(Gains(mate)).ThenBy(piece => piece.Handle);
        var wanted = best.Take(slots).Select(piece => piece.Handle).ToArray();
        for (var slot = 0; slot < slots; slot++)
        {
            var shown = _self.ShareSlots[slot].SourceHandle;
            // A slot may also show a piece that the partner has taken from its own side.
            if (shown != 0 && !wanted.Contains(shown) && _self.Find(shown, out _) is not null)
                yield return new Command(CommandKind.UnsharePiece, shown, slot);
        }
        foreach (var handle in wanted)
        {
            var isShown = _self.ShareSlots.Concat(mate.ShareSlots).Any(share => share.SourceHandle == handle);
            var free = Array.FindIndex(_self.ShareSlots, share => share.SourceHandle == 0);
            if (!isShown && free >= 0)
                yield return new Command(CommandKind.SharePiece, handle, free);
        }
    }

    /// <summary>How much better each piece would make the partner's board.</summary>
    Func<Piece, long> Gains(PlayerState mate)
    {
        var board = mate.Board.OfType<Piece>().Where(piece => !piece.IsShadow).Select(piece => _judge.Know(piece.Id)).ToArray();
        return piece =>
        {
            _trial.Set(board);
            _trial.Add(_judge.Know(piece.Id));
            return _trial.Value;
        };
    }

    /// <summary>The partner has asked for this hero.</summary>
    bool IsWished(int id) => _self.ShareRequests.Exists(wish => _content.Characters[wish].BaseId == _content.Characters[id].BaseId);
}
