namespace Mirevo.BattleCore;

/// <summary>
/// Fights that a strong computer player plays in its head. Of other computer players it sees the board as it stands. Of a person it
/// knows the line-up of the last fight: who moves pieces before this one surprises it, and would otherwise always be answered.
/// </summary>
sealed class Rehearsal(MatchRules match, PlayerState self)
{
    // One fight says little, since chance has its part in it.
    const int Fights = 3;

    /// <summary>There is somebody to try a line-up against.</summary>
    public bool IsPossible => self.Enemy >= 0 && Opponent().Pieces.Count > 0;

    /// <summary>How well a line-up does: hit points dealt less those lost, over some fights.</summary>
    public int Try(IReadOnlyList<(int Handle, int X, int Y)> formation)
    {
        var shared = Standing(self).Where(place => place.Piece.IsShadow);
        var own = SideOf(self, formation.Select(place => (self.Find(place.Handle, out _)!, place.X, place.Y)).Concat(shared));
        var other = Opponent();
        var sum = 0;
        for (var i = 0; i < Fights; i++)
        {
            var result = Fight.Run(match.Content, new FightSetup
            {
                Home = own,
                Visitor = other,
                Seed = (ulong)i,
                LongestTime = match.Mode.LongestBattle,
                Kinships = match.State.Kinships.Count > 0 ? match.State.Kinships : null,
                ManaFactor = match.State.Mode == GameMode.EternalWell ? 2 : 1,
            });
            sum += Damage(result, 0) - Damage(result, 1);
        }
        return sum;
    }

    FightSide Opponent()
    {
        var enemy = match.State.Players[self.Enemy];
        return match.IsPlayedByComputer(enemy.Index) ? SideOf(enemy, Standing(enemy))
            : new FightSide(enemy.Index, [.. enemy.Lineup], [.. enemy.LineupBuffs]);
    }

    int Damage(FightResult result, int side) =>
        RuleFunctions.DamageOf(match.Content, result.Survivors(side).Select(unit => unit.Id), match.State.Round).Total;

    static IEnumerable<(Piece Piece, int X, int Y)> Standing(PlayerState player)
    {
        for (var i = 0; i < player.Board.Length; i++)
            if (player.Board[i] is { } piece)
                yield return (piece, i % PlayerState.BoardColumns, i / PlayerState.BoardColumns);
    }

    FightSide SideOf(PlayerState player, IEnumerable<(Piece Piece, int X, int Y)> places)
    {
        LineupPiece[] pieces =
            [.. places.Select(place => new LineupPiece(
                place.Piece.Id, place.Piece.Handle, place.X, place.Y, place.Piece.Items, Training: place.Piece.Training))];
        var synergies = RuleFunctions.Active(match.Content, match.SynergiesOf(pieces.Select(piece => piece.Id)));
        return new FightSide(player.Index, pieces, [.. synergies]);
    }
}
