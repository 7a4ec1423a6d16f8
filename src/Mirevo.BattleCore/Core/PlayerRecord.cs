/*
 * Fills one player's native record from the live PlayerState. Write passes the record by reference
 * through four helpers for standing, pieces, fights and history, which each fill their own fields,
 * so their order doesn't matter. Lists are appended to and absent values are skipped, so the
 * record must come in new and zeroed; filling it twice would double its lists. The secrets flag
 * reaches only the two helpers that handle the shop, and without it the shop and its history stay
 * empty.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>One player as clients know it.</summary>
static unsafe class PlayerRecord
{
    /// <param name="place">0 for the first. No two players have the same.</param>
    /// <param name="secrets">Whether the receiver may see the player's shop.</param>
    public static void Write(PlayerState player, int place, ref NativePlayer to, bool secrets)
    {
        WriteStanding(player, ref to);
        to.rank = place;
        WritePieces(player, ref to, secrets);
        WriteFights(player, ref to);
        WriteHistory(player, ref to, secrets);
    }

    static void WriteStanding(PlayerState player, ref NativePlayer to)
    {
        to.id = player.Index;
        to.team_id = player.Team;
        to.hp = (uint)player.Hp;
        to.maxhp = (uint)player.MaxHp;
        // Guard counts in hundredths, so 25 goes out as 0.25; the float divisor keeps the fraction
        // that an integer division would drop.
        to.damage_reduce = player.Guard / 100f;
        to.level = (byte)player.Level;
        to.exp = (byte)player.Experience;
        to.max_exp = (byte)player.MaxExperience;
        to.gold = (uint)player.Gold;
        to.intrest_num = player.Interest;
        to.base_gold_num = player.BaseGold;
        to.round_winning_gold = player.WinningGold;
        to.continue_win_gold_num = player.WinStreakGold;
        to.continue_lost_gold_num = player.LossStreakGold;

        to.is_dead = Flag(player.IsDead);
        to.surrendered = Flag(player.Surrendered);
        to.team_surrendering = Flag(player.TeamSurrendering);
        to.surrender_remain_time = MatchClock.MillisecondsOf(player.SurrenderSteps);
        // Sent in seconds, while the surrender time above goes out in milliseconds: 90000 ms
        // becomes 90.
        to.alive_time = MatchClock.MillisecondsOf(player.AliveSteps) / 1000;
        to.alive_round = player.AliveRounds;
        to.death_drop_nums = player.ItemsAtDeath;
        to.death_drop_gold_num = player.GoldAtDeath;

        to.online = Flag(player.IsOnline);
        to.refreshLock = Flag(player.ShopLocked);
        to.autoUpgradeOn = Flag(player.AutoUpgrade);
        to.autoMoveChessOn = Flag(player.AutoFormation);
        to.trusteeShipOn = Flag(player.Trusteeship);
        to.suspend_remain_CD = MatchClock.SecondsOf(player.SuspendCooldownSteps);

        to.current_ttq = player.Tokens;
        to.init_ttq = player.InitialTokens;
        to.current_win_ttq = player.TokensToWin;
        to.ticket_payed = player.TicketPaid;
        to.refresh_shop_costs = player.TokenRefreshCost;
        to.free_shop_refresh_count = player.FreeRefreshes;
        to.pay_shop_refresh_count = player.PaidRefreshes;
    }

    static void WritePieces(PlayerState player, ref NativePlayer to, bool secrets)
    {
        // The board is one flat array, row after row, while the record is indexed by row first.
        // The cell x = 3, y = 2 is read from index 2 * BoardColumns + 3 and written to
        // formation[2][3].
        for (var y = 0; y < PlayerState.BoardRows; y++)
            for (var x = 0; x < PlayerState.BoardColumns; x++)
                PieceRecord.Write(player.Board[y * PlayerState.BoardColumns + x], ref to.formation[y][x]);
        // The whole bench goes into row 0 of the bag, with the slot number as the column.
        for (var slot = 0; slot < player.Bench.Length; slot++)
            PieceRecord.Write(player.Bench[slot], ref to.bag[0][slot]);
        // The flag stands in the loop condition, so without it the loop ends before its first turn
        // and the shop reads as empty places.
        for (var slot = 0; secrets && slot < player.Shop.Length; slot++)
            PieceRecord.Write(player.Shop[slot], ref to.shop_contents[slot]);
        for (var slot = 0; slot < player.Warehouse.Length; slot++)
            to.equips_in_bag[slot] = PieceRecord.From(player.Warehouse[slot]);
        for (var slot = 0; slot < player.Ground.Length; slot++)
            to.equips_on_the_ground[slot] = PieceRecord.From(player.Ground[slot]);

        // The pattern drops empty places as well as untrained pieces. Sorting by handle keeps the
        // entries in the same order when a piece moves between board and bench, so a mere move
        // doesn't alter this part of the record.
        foreach (var piece in player.Board.Concat(player.Bench).Where(piece => piece is { Training: > 0 }).OrderBy(piece => piece!.Handle))
            to.juntuan_atk_plus.Append(piece!.Handle) = piece.Training;
        foreach (var handle in player.Fished)
            to.fishing_chess.Add(handle);
        foreach (var handle in player.NeedRetrieve)
            to.need_retrive_character_handles.Add((uint)handle);
        foreach (var id in player.ShareRequests)
            to.share_request_handles.Add((uint)id);
        foreach (var slot in player.ShareSlots)
            to.duo_shadow_character_handles.Add(new() { SrcHandle = (uint)slot.SourceHandle, TargetHandle = (uint)slot.ShadowHandle });
        foreach (var offer in player.Picks)
        {
            ref var pick = ref to.n_pick_n_structs.Add();
            foreach (var id in offer.Targets)
                pick.targets.Add((uint)id);
            // A negative Picked means that no choice was made. The list then stays empty, because
            // 0 is a real choice and couldn't also stand for none.
            if (offer.Picked >= 0)
                pick.picked.Add((byte)offer.Picked);
            pick.pick_num = 1;
            // Flag and index must be read together: Forced = -1 gives flag 0 and index 0, Forced =
            // 0 gives flag 1 and index 0. The maximum keeps -1 from turning into a huge unsigned
            // number.
            pick.force_pick = Flag(offer.Forced >= 0);
            pick.force_pick_idx = (uint)Math.Max(offer.Forced, 0);
            pick.round = (uint)offer.Round;
        }
    }

    /// <summary>
    /// Each past outcome is told twice: in battleResults as this player saw it, and in
    /// battle_reports with both sides named. A change to what an outcome holds usually concerns
    /// both lists.
    /// </summary>
    static void WriteFights(PlayerState player, ref NativePlayer to)
    {
        to.target_enemy = player.Enemy;
        to.isMirrorEnemy = Flag(player.IsMirrorEnemy);
        to.isCurrentHome = Flag(player.IsHome);
        to.HomeWeightCoefficient = player.HomeFights;
        to.winning_history = player.Wins;
        to.lose_history = player.Losses;
        to.draw_history = player.Draws;
        to.continue_winning_num = player.WinStreak;
        to.continue_lost_num = player.LossStreak;
        to.interrupted_continue_winning_num = player.BrokenWinStreak;

        foreach (var outcome in player.Outcomes)
        {
            ref var result = ref to.battleResults.Add();
            result.round = outcome.Round;
            result.target_idx = (byte)outcome.Opponent;
            result.isWinner = Flag(outcome.IsWinner);
            result.isDraw = Flag(outcome.IsDraw);
            result.isCreepRound = Flag(outcome.IsCreepRound);
            result.isMirror = Flag(outcome.IsMirror);
            result.isHome = Flag(outcome.IsHome);
            // One damage figure fills both fields, here and in the report below; creep damage is
            // told apart and isn't added to the total.
            result.damage = result.total_damage = outcome.Damage;
            result.creep_damage = outcome.CreepDamage;
            result.remain_friends = outcome.OwnSurvivors;
            result.remain_enemy = outcome.EnemySurvivors;
            result.result_hash = outcome.Hash;
            foreach (var drop in outcome.Drops)
                result.dropped_equipment.Add(PieceRecord.From(drop));

            // The home side is the defender. If player 2 visits player 5, defender is 5 and
            // attacker is 2; in player 5's own record the same fight gives the same two numbers.
            var (home, visitor) = outcome.IsHome ? (player.Index, outcome.Opponent) : (outcome.Opponent, player.Index);
            // A draw is tested first and gives winner -1, since 0 is a player's index. Otherwise
            // the winner is this player or the opponent, whichever side of the board each had.
            to.battle_reports.Add(new()
            {
                round = outcome.Round,
                defender = home,
                attacker = visitor,
                winner = outcome.IsDraw ? -1 : outcome.IsWinner ? player.Index : outcome.Opponent,
                isDraw = result.isDraw,
                isWinner = result.isWinner,
                damage = outcome.Damage,
                total_damage = outcome.Damage,
                creep_damage = outcome.CreepDamage,
                remain_friends = outcome.OwnSurvivors,
                remain_enemy = outcome.EnemySurvivors,
            });
        }

        // Target is 1 for a buff that falls on the enemy and 0 for every other scope.
        foreach (var buff in player.LineupBuffs)
            to.battle_buffs.Add(new() { id = buff.SynergyId, level = buff.Tier, target = buff.Scope == SynergyScope.Enemy ? 1 : 0 });
        foreach (var piece in player.Lineup)
        {
            // The tuple sets four fields of the entry just added; the items follow through the
            // same reference, so they land in the list's entry and not in a copy.
            ref var fighter = ref to.battle_chesses.Add();
            (fighter.id, fighter.handle, fighter.x, fighter.y) = ((uint)piece.Id, (uint)piece.Handle, piece.X, piece.Y);
            PieceRecord.Write(piece.Items, ref fighter.equips);
        }
    }

    /// <summary>
    /// What stands before the check of secrets goes to every receiver. Only the shop history comes
    /// after it, so a new list that others may see must be written above that return.
    /// </summary>
    static void WriteHistory(PlayerState player, ref NativePlayer to, bool secrets)
    {
        foreach (var change in player.GoldHistory)
            to.gold_history.Add(new() { diff_gold = change.Amount, round = change.Round, type = (int)change.Reason });
        foreach (var sold in player.Sold)
            to.selled_characters.Add(new() { handle = (uint)sold.Handle, chess_id = (uint)sold.Id, round = sold.Round });
        foreach (var crafted in player.Crafted)
            to.craft_equp_history.Add(new() { round = crafted.Round, target_equip_id = (uint)crafted.Id });
        foreach (var streak in player.BrokenStreaks)
        {
            to.interrupt_continue_winning.Add(new()
            {
                interrupt_player_idx = streak.Breaker,
                interrupted_player_idx = streak.Broken,
                interrupt_num = streak.Length,
                gold = streak.Gold,
                round = streak.Round,
            });
        }
        foreach (var upgrade in player.Upgrades)
        {
            ref var node = ref to.upgrade_history.Add();
            node.round = upgrade.Round;
            node.upgrade_target = From(upgrade.Target);
            // Clients have room for eight.
            foreach (var part in upgrade.Consumed.Take(8))
                node.consums.Add(From(part));
        }
        if (!secrets)
            return;
        foreach (var offer in player.ShopHistory)
        {
            ref var shown = ref to.shop_history.Add();
            shown.round = offer.Round;
            shown.is_auto_refrehs = Flag(offer.Automatic);
            foreach (var id in offer.Ids)
                shown.ids.Add((uint)id);
        }
    }

    /// <summary>
    /// Cell.X means a column on the board but a slot on the bench, so it goes to x or to bag_idx by
    /// area. Board cell (3, 2) gives x 3, y 2, bag_idx 0; bench slot 4 gives x 0, bag_idx 4. A part
    /// from the shop has only its flag set, and both x and bag_idx stay 0.
    /// </summary>
    static NativeComsumeChesses From(in UpgradePart part) => new()
    {
        handle = (uint)part.Handle,
        id = (uint)part.Id,
        is_in_bag = Flag(part.Cell.Area == Area.Bench),
        is_in_shop = Flag(part.Cell.Area == Area.Shop),
        x = part.Cell.Area == Area.Board ? part.Cell.X : 0,
        y = part.Cell.Y,
        bag_idx = part.Cell.Area == Area.Bench ? part.Cell.X : 0,
    };

    static int Flag(bool value) => value ? 1 : 0;
}
