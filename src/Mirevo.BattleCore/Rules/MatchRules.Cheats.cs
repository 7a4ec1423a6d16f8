namespace Mirevo.BattleCore;

public sealed partial class MatchRules
{
    bool Cheat(PlayerState sender, CheatCode code, int index, int value, int value2)
    {
        // Clients send these two as an echo of every pause they hear of. They stop the clock and are never reported as a pause.
        if (code is CheatCode.Pause or CheatCode.Resume)
        {
            if (State.Suspended || !MayStopClock(sender))
                return false;
            _isClockStopped = code == CheatCode.Pause;
            return true;
        }
        if (!IsAllowed(code) || !IsRunning || (uint)index >= (uint)State.Players.Length)
            return false;

        var player = State.Players[index];
        switch (code)
        {
            case CheatCode.EndBattle when State.Phase is RoundPhase.PrepareBattle or RoundPhase.Battle: EndBattle(); return true;
            case CheatCode.NextPhase: NextPhase(); return true;
            case CheatCode.SetRound: return JumpTo(value + 1);
            case CheatCode.SetEverybodysHealth:
                foreach (var other in State.Players)
                    if (!other.IsDead)
                        Standings.SetTeamHp(other, Math.Clamp(value, 1, other.MaxHp));
                return true;
        }
        return !player.IsDead && CheatFor(player, code, value, value2);
    }

    internal bool CheatFor(PlayerState player, CheatCode code, int value, int value2)
    {
        switch (code)
        {
            case CheatCode.AddGold: Purse.Change(player, value, GoldReason.Cheat); return true;
            case CheatCode.SetLevel: Purse.SetLevel(player, value); return true;
            case CheatCode.SetHealth: Standings.SetTeamHp(player, Math.Clamp(value, 1, player.MaxHp)); return true;
            case CheatCode.AddPieceToBoard when IsHero(value):
                return CanTouchBoard && Add(player, value, Pieces.FreeBoardCell(player, value));
            case CheatCode.AddPieceToBench when IsHero(value): return Add(player, value, Pieces.FreeBenchSlot(player));
            case CheatCode.AddItem when Content.Equipment.ContainsKey(value) && Items.Room(player) > 0:
                return Items.Store(player, Items.Create(player, value));
            case CheatCode.RemovePiece when player.Find(value, out var cell) is { IsShadow: false } piece && cell.Area != Area.Shop:
                Remove(player, piece);
                return true;
            case CheatCode.RemoveAllPieces:
                foreach (var own in player.Board.Concat(player.Bench).ToArray())
                    if (own is { IsShadow: false })
                        Remove(player, own);
                return true;
            case CheatCode.SetShopSlot when IsHero(value) && (uint)value2 < (uint)player.Shop.Length:
                PutIntoShop(player, value, value2);
                return true;
            default: return false;
        }
    }

    // The lesson steers its match with some of the codes; everywhere else they are for tests only.
    bool IsAllowed(CheatCode code) =>
        Setup.CheatsOn
        || State.Mode == GameMode.Tutorial && code is CheatCode.AddGold or CheatCode.NextPhase or CheatCode.SetLevel or CheatCode.SetRound;

    // Nobody can hold up a match that others play in.
    bool MayStopClock(PlayerState sender) =>
        !Setup.Seats[sender.Index].IsBot && (State.Mode == GameMode.Tutorial || Setup.Seats.Count(seat => !seat.IsBot) == 1);

    bool IsHero(int id) => Content.Characters.TryGetValue(id, out var row) && row.Kind == CharacterKind.Hero;

    internal bool JumpTo(int round)
    {
        if (round < 1 || round > Mode.MaxRound)
            return false;
        foreach (var player in State.Players)
        {
            player.Outcomes.RemoveAll(outcome => outcome.Round >= round);
            while (!player.IsDead && player.Outcomes.Count < round - 1)
                player.Outcomes.Add(new FightOutcome { Round = player.Outcomes.Count + 1 });
        }
        StartRound(round);
        return true;
    }

    bool Add(PlayerState player, int id, Cell cell)
    {
        if (cell == Cell.None)
            return false;
        State.Pool.Take(id, CopiesOf(id));
        Pieces.Put(player, new Piece(id, NextHandle()), cell);
        if (player.AutoUpgrade)
            StarUps.Combine(player, id);
        return true;
    }

    void Remove(PlayerState player, Piece piece)
    {
        Items.Strip(player, piece);
        Pieces.Remove(player, piece);
        State.Pool.Return(piece.Id, CopiesOf(piece.Id));
    }

    void PutIntoShop(PlayerState player, int id, int slot)
    {
        if (player.Shop[slot] is { } old)
            State.Pool.Return(old.Id, CopiesOf(old.Id));
        State.Pool.Take(id, CopiesOf(id));
        player.Shop[slot] = new Piece(id, NextHandle());
    }
}
