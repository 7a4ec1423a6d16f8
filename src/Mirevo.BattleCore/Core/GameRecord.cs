/*
 * Fills a native game record from the state and rules of a match. Write does the whole job, with
 * private helpers for times, mode settings and the gamble variant; it appends to the record's
 * lists, which is why they must start empty. KeepTimes and KeepTheLivingUp then adjust a finished
 * record: the first against the one told before, so that clocks running by themselves don't look
 * like changes, the second by the players' hit points.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>A whole match as one of its clients sees it.</summary>
static unsafe class GameRecord
{
    /// <param name="sees">Tells by player index whose shop the receiver may see.</param>
    /// <param name="to">An empty record.</param>
    public static void Write(MatchRules rules, Func<int, bool> sees, NativeGame* to)
    {
        var (state, mode) = (rules.State, rules.Mode);
        // Players are appended in the order of the state. KeepTimes pairs two records by this
        // position, so the order must be the same in each record.
        foreach (var player in state.Players)
            PlayerRecord.Write(player, state.PlaceOf(player), ref to->players.Add(), sees(player.Index));

        // The seed stays here: whoever knows it knows all shops and fights to come.
        to->GameMode = (int)state.Mode;
        // Both round fields get the same number.
        to->current_round = to->new_round = state.Round;
        to->phase = (int)state.Phase;
        to->isCreep = state.IsCreepRound ? 1 : 0;
        foreach (var creep in state.Creeps)
            to->creeps.Add(new() { id = (uint)creep.Id, x = (byte)creep.X, y = (byte)creep.Y });

        to->suspend = state.Suspended ? 1 : 0;
        (to->who_suspend, to->suspend_id) = ((byte)state.SuspendedBy, state.SuspendedByIndex);
        (to->who_resume, to->resume_id) = ((byte)state.ResumedBy, state.ResumedByIndex);
        // A referee's id is its index in the array, counted from 0 and not from the end of the
        // players.
        for (var i = 0; i < state.RefereesOnline.Length; i++)
            to->judgments.Add(new() { id = i, is_online = state.RefereesOnline[i] ? 1 : 0 });

        WriteTimes(state, to);
        WriteMode(state, mode, to);
        to->min_surrender_round = rules.Teams.SurrenderRound;
        // Append hands back a reference to the entry's value, so the assignment writes into the
        // map.
        foreach (var (id, addend) in rules.Shops.SellAddends)
            to->_ThirdHapConfig.Append(id) = addend;
        // Has to come last: it overrides a switch that WriteMode sets and marks the players
        // already written.
        if (rules.GambleValues is { } gamble)
            WriteGamble(gamble, to);
    }

    /// <summary>Leaves the times that run by themselves as they were told before.</summary>
    public static void KeepTimes(NativeGame* told, NativeGame* now)
    {
        // Taken over without a test, unlike the pause time below, so a new phase needs a record
        // whose times weren't kept.
        now->round_last_time = told->round_last_time;
        now->round_remain_time = told->round_remain_time;
        now->suspend_time_left = (int)StillRunning(told->suspend_time_left, now->suspend_time_left);
        // Stops at the shorter list, so a player missing from either record keeps the new times.
        for (var i = 0; i < now->players.Count && i < told->players.Count; i++)
        {
            ref var player = ref now->players[i];
            player.alive_time = told->players[i].alive_time;
            // Told 12 and now 10, the 12 stays and no change shows. Told 0 and now 30, the time
            // has just begun and 30 is taken; told 12 and now 0, it has ended and 0 is taken.
            player.surrender_remain_time = StillRunning(told->players[i].surrender_remain_time, player.surrender_remain_time);
            player.suspend_remain_CD = StillRunning(told->players[i].suspend_remain_CD, player.suspend_remain_CD);
        }
    }

    /// <summary>
    /// A client whose player seems to have no hit points finds no player of its own. Between the last blow and the end it has one.
    /// </summary>
    public static void KeepTheLivingUp(NativeGame* to)
    {
        // The loop variable is a reference, so the change reaches the record itself. Only exactly
        // 0 is raised to 1, and players marked dead keep their 0.
        foreach (ref var player in to->players.Items)
            if (player.hp == 0 && player.is_dead == 0)
                player.hp = 1;
    }

    /// <summary>A time that has just begun or ended was never told.</summary>
    static float StillRunning(float told, float now) => now > 0 && now <= told ? told : now;

    static void WriteTimes(MatchState state, NativeGame* to)
    {
        to->round_time = MatchClock.SecondsOf(state.PhaseLength);
        to->round_last_time = MatchClock.SecondsOf(state.PhaseSteps);
        // A phase that has run past its length has 0 left, not a negative time.
        to->round_remain_time = MatchClock.SecondsOf(Math.Max(state.PhaseLength - state.PhaseSteps, 0));
        // Integer division drops the fraction: 2999 milliseconds are told as 2 seconds.
        to->suspend_time_left = MatchClock.MillisecondsOf(state.SuspendSteps) / 1000;
    }

    static void WriteMode(MatchState state, ModeRules mode, NativeGame* to)
    {
        to->upgrade_num = mode.CopiesToUpgrade;
        to->buy_exp_cost = mode.ExperienceCost;
        to->buy_exp_get_exp = mode.ExperienceGain;
        to->refresh_shop_cost = to->shop_refresh_costs = mode.RefreshCost;
        to->max_leavl = mode.HighestLevel;
        // This limit is in seconds, whereas the waiting and phase times below are in milliseconds.
        to->max_surrender_time = MatchClock.SecondsOf(mode.TeamSurrenderTime);
        to->wait_palyer_time = MatchClock.MillisecondsOf(mode.WaitingTime);
        // The build time depends on the current round and the battle time on the longest fight in
        // the state; the other phase times come straight from the mode.
        to->cur_round_PrepareTime = MatchClock.MillisecondsOf(mode.BuildTimeOf(state.Round));
        to->cur_round_PrepareEndTime = MatchClock.MillisecondsOf(mode.PrepareTime);
        to->cur_round_BattleTime = MatchClock.MillisecondsOf(state.LongestFight);
        to->cur_round_BattleEndTime = MatchClock.MillisecondsOf(mode.BattleEndTime);
        // Holds for matches without a gamble script; WriteGamble may switch it off afterwards.
        to->normal_shop_refresh_enabled = 1;
        to->default_gold_per_round = mode.GoldPerRound;
        to->guide_step = state.GuideStep;
        to->jackpot = state.Jackpot;
        to->init_jackpot = state.InitialJackpot;
        foreach (var (round, gold) in mode.SpecialGold.Entries)
            to->special_gold_per_round.Append((uint)round) = (uint)gold;
        foreach (var id in state.OrangeCards)
            to->orange_cards.Add(id);
        foreach (var (id, kin) in state.Kinships)
            to->_m_att.Append(id) = new() { race_1 = kin.Race1, race_2 = kin.Race2, pro_1 = kin.Class };
        // Each race gets its own list, which is appended empty and then filled with its heroes.
        foreach (var (race, heroes) in state.OneForThree)
            to->UselessOneForThreeRace.Append(race).AddRange(heroes);
    }

    static void WriteGamble(GambleScript gamble, NativeGame* to)
    {
        to->gamble_enabled = 1;
        to->normal_shop_refresh_enabled = gamble.AllowsGoldRefresh ? 1 : 0;
        to->hide_bag_chesses_enabled = gamble.HidesBench ? 1 : 0;
        to->money_type = gamble.MoneyType;
        to->money_distribution_rule.AddRange(gamble.Shares);
        // Every player carries a copy of the match-wide bench switch, so the players must be
        // written and the switch set before this loop.
        foreach (ref var player in to->players.Items)
            player.hide_chess_in_bag = to->hide_bag_chesses_enabled;
    }
}
