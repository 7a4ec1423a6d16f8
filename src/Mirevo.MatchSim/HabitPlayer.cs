using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>A person who lets the computer play, and then does better what it neglects.</summary>
sealed class HabitPlayer(MatchRules match, int seat, Habit habits)
{
    const int SellsFrom = 8;

    readonly PlayerState _self = match.State.Players[seat];
    readonly Bot _adviser = new(match, seat);

    bool Builds => match.State.Phase == RoundPhase.BuildFormation && !_self.IsDead;

    /// <summary>Before the computer plays, so that it can spend what was gained.</summary>
    public void Begin()
    {
        if (!Builds || !habits.HasFlag(Habit.SellsBench) || match.State.Round < SellsFrom)
            return;
        foreach (var piece in _self.Bench.ToArray())
            if (piece is not null && !HasFuture(piece))
                Do(Command.Sell(piece.Handle));
    }

    public void End()
    {
        if (!Builds)
            return;
        if (habits.HasFlag(Habit.TakesBack))
            TakeOff(_self.Bench);
        if (habits.HasFlag(Habit.HandsOut))
            TakeOff(_self.Board.Concat(_self.Bench));
        if (habits.HasFlag(Habit.Stacks))
            Stack();
        else if (habits != Habit.SellsBench)
            foreach (var command in _adviser.Equip())
                Do(command);
    }

    void TakeOff(IEnumerable<Piece?> pieces)
    {
        foreach (var item in pieces.OfType<Piece>().Where(piece => !piece.IsShadow).SelectMany(piece => piece.Items).ToArray())
            if (!item.IsEmpty)
                Do(new Command(CommandKind.TakeOffItem, item.Handle));
    }

    void Stack()
    {
        while (RuleFunctions.Recipes(match.Content, Loose()).OrderByDescending(recipe => Quality(recipe.Id))
            .FirstOrDefault() is { Handles: not null } recipe)
            if (!Do(Command.Craft(recipe.Id, recipe.Handles)))
                break;
        var items = new Queue<Item>(Loose().OrderByDescending(item => Quality(item.Id)));
        foreach (var piece in _self.Board.OfType<Piece>().Where(piece => !piece.IsShadow).OrderByDescending(Strength))
            for (var slot = piece.ItemCount; slot < match.Mode.ItemsPerPiece && items.TryDequeue(out var item); slot++)
                Do(Command.Equip(piece.Handle, item.Handle));
    }

    /// <summary>Another copy is there, or a grown one on the board waits for it.</summary>
    bool HasFuture(Piece piece)
    {
        var hero = match.Content.Characters[piece.Id].BaseId;
        var own = _self.Board.Concat(_self.Bench).OfType<Piece>().Where(other => !other.IsShadow);
        return own.Count(other => match.Content.Characters[other.Id].BaseId == hero) > 1;
    }

    Item[] Loose() => [.. _self.Warehouse.Where(item => !item.IsEmpty && !match.Content.Equipment[item.Id].IsConsumable)];

    int Quality(int item) => match.Content.Equipment[item].Quality;

    double Strength(Piece piece)
    {
        var row = match.Content.Characters[piece.Id];
        return Math.Pow(row.Quality + 1, 0.75) * Math.Pow(2.4, row.Star);
    }

    bool Do(in Command command) => match.Apply(seat, command, byComputer: true);
}
