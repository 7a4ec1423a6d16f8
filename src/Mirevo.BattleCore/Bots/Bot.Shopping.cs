namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    // Bench slots that stay free for second copies when it gathers members of a synergy.
    const int SlotsForCopies = 3;

    // Heroes that it brings to three stars at the same time; more would not fit on the bench.
    const int MostCollected = 5;

    /// <summary>Price up to which it collects heroes now.</summary>
    int Collects => _plan.Collects.At(_state.Round);

    IEnumerable<Command> Buy()
    {
        var lineup = Best(0);
        foreach (var offer in _self.Shop.OfType<Piece>().OrderByDescending(offer => Completes(offer.Id)).ToArray())
        {
            var isLast = Completes(offer.Id);
            var missing = _content.Characters[offer.Id].Price - _self.Gold;
            if (missing > 0 && !isLast || Overlooks() || !Wants(offer.Id, lineup))
                continue;
            if (missing > 0 || !isLast && FreeSlots() == 0)
            {
                if (LeastUseful(offer.Id) is not { } useless || _content.Characters[useless.Id].Price < missing)
                    continue;
                yield return Command.Sell(useless.Handle);
            }
            yield return Command.Buy(offer.Handle);
            lineup = Best(0);
        }
    }

    // Whoever has nobody on the board takes what there is.
    bool Overlooks() => _attention < RivalTable.All && Pieces().Any() && _random.Next(RivalTable.All) >= _attention;

    bool Wants(int id, JudgedPiece[] lineup)
    {
        var price = _content.Characters[id].Price;
        var copies = Copies(id);
        if (Completes(id) || IsCollected(id) || copies == 0 && IsWished(id))
            return true;
        if (Pieces().Count() < _self.Level)
            return true;
        if (Collects > 0)
            return _self.Gold > price + _mode.RefreshCost * 5 && Improves(_judge.Know(id), lineup);

        var savings = Savings();
        if (copies > 0 || IsGrowing(id))
            return _self.Gold - price >= savings / 2;
        return _self.Gold - price >= savings / 2
            && (Improves(_judge.Know(id), lineup) || _judge.IsCommitted(id) && FreeSlots() > SlotsForCopies);
    }

    /// <summary>The last copy that a star-up lacks.</summary>
    bool Completes(int id) => Copies(id) >= _mode.CopiesToUpgrade - 1;

    // A hero with two stars on the board is worth the long way to the third.
    bool IsGrowing(int id) => Array.Exists(_self.Board, piece => piece?.Id == id + 1);

    // One star is only the beginning of a newcomer, so it may fall a little short of what it shall replace.
    bool Improves(JudgedPiece newcomer, JudgedPiece[] lineup)
    {
        _trial.Set(lineup);
        var worth = _trial.Value;
        foreach (var other in lineup)
        {
            _trial.Swap(other, newcomer);
            if (_trial.Value * 100 > worth * 97)
                return true;
            _trial.Swap(newcomer, other);
        }
        return false;
    }

    /// <summary>One of the cheap heroes that are to get three stars: those that have come furthest.</summary>
    bool IsCollected(int id)
    {
        if (_content.Characters[id] is not { Star: < 3 } row || _content.Characters[row.BaseId].Price > Collects)
            return false;
        var progress = Progress(row.BaseId);
        if (progress == 0)
            return false;
        var others = Pieces().Select(piece => _content.Characters[piece.Id]).Where(other => other.Star < 3 && other.BaseId != row.BaseId);
        return others.Select(other => other.BaseId).Distinct()
            .Count(other => _content.Characters[other].Price <= Collects && Progress(other) >= progress) < MostCollected;
    }

    /// <summary>Copies that have gone into a hero's pieces.</summary>
    int Progress(int hero) => Copies(hero) + _mode.CopiesToUpgrade * Copies(hero + 1);

    /// <summary>It will grow, or make another one grow.</summary>
    bool HasFuture(int id) => Pieces().Count(piece => _content.Characters[piece.Id].BaseId == _content.Characters[id].BaseId) > 1;

    int CountStars() => Pieces().Count(piece => _content.Characters[piece.Id].Star == 3);

    int FreeSlots() => _self.Bench.Count(piece => piece is null);

    Piece? LeastUseful(int wanted)
    {
        Piece? least = null;
        var lowest = _judge.PieceValue(wanted) * 2;
        foreach (var piece in _self.Bench)
        {
            if (piece is null || IsCollected(piece.Id))
                continue;
            var use = _judge.PieceValue(piece.Id) * (Copies(piece.Id) + (IsGrowing(piece.Id) ? 1 : 0));
            if (use >= lowest)
                continue;
            lowest = use;
            least = piece;
        }
        return least;
    }

    int Copies(int id)
    {
        var count = 0;
        foreach (var piece in _self.Board)
            count += piece is { IsShadow: false } && piece.Id == id ? 1 : 0;
        foreach (var piece in _self.Bench)
            count += piece?.Id == id ? 1 : 0;
        return count;
    }
}
