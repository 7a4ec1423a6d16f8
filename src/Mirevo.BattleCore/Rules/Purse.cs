/*
 * Moves a player's gold, experience and level within the limits of the match's mode. Past the
 * starting values, gold here goes through Change, which passes the applied amount to the history
 * and the Recorder. Experience goes through AddExperience, which calls SetLevel for each level
 * gained. The state itself lives in PlayerState.
 */
namespace Mirevo.BattleCore;

/// <summary>Gold, experience and levels.</summary>
sealed class Purse(MatchRules match)
{
    ModeRules Mode => match.Mode;

    public void Start(PlayerState player)
    {
        player.Gold = Mode.FirstGold;
        player.Level = Mode.FirstLevel;
        player.MaxExperience = Mode.LevelExperience[player.Level - 1];
    }

    /// <summary>Changes a player's gold, within its limits, and notes the reason.</summary>
    public void Change(PlayerState player, int amount, GoldReason reason)
    {
        // Summed as long, so that a huge amount meets the limits instead of wrapping around.
        var gold = (int)Math.Clamp((long)player.Gold + amount, 0, Mode.MaxGold);
        if (gold == player.Gold)
            return;

        // History and record get what was really applied: 95 gold plus 10 under a limit of 100
        // counts as 5.
        amount = gold - player.Gold;
        player.Gold = gold;
        player.GoldHistory.Add(new GoldChange(amount, match.State.Round, reason));
        match.Recorder.Gold(player, amount, reason);
    }

    /// <summary>What a round brings at its start: pay, interest on the gold held, and what the last fight earned.</summary>
    public void PayRound(PlayerState player)
    {
        var last = player.Outcomes.Count > 0 ? player.Outcomes[^1] : null;
        var fought = last is { IsCreepRound: false };
        // Worked out before any pay arrives, so this round's income bears no interest yet. The
        // division rounds down: 37 gold at 10 percent gives 3.
        player.Interest = Math.Min(Mode.MaxInterest, player.Gold * Mode.InterestPercent / 100);
        player.BaseGold = Mode.GoldOf(match.State.Round);
        player.WinningGold = fought && last!.IsWinner ? Mode.WinningGold : 0;
        player.WinStreakGold = fought ? Mode.WinStreakGold.At(player.WinStreak) : 0;
        player.LossStreakGold = fought ? Mode.LossStreakGold.At(player.LossStreak) : 0;

        Change(player, player.Interest, GoldReason.Interest);
        Change(player, player.BaseGold, GoldReason.Round);
        Change(player, player.WinningGold, GoldReason.Win);
        Change(player, player.WinStreakGold, GoldReason.WinStreak);
        Change(player, player.LossStreakGold, GoldReason.LossStreak);
        if (match.State.Round > 1)
            AddExperience(player, Mode.ExperiencePerRound);
    }

    public bool BuyExperience(PlayerState player)
    {
        // The price is checked here because Change would merely stop at zero and the experience
        // would still be given.
        if (Mode.ExperienceGain == 0 || player.Level >= Mode.HighestLevel || player.Gold < Mode.ExperienceCost)
            return false;
        Change(player, -Mode.ExperienceCost, GoldReason.BuyExperience);
        AddExperience(player, Mode.ExperienceGain);
        return true;
    }

    public void AddExperience(PlayerState player, int amount)
    {
        player.Experience += amount;
        while (player.Level < Mode.HighestLevel && player.Experience >= player.MaxExperience)
        {
            // Subtracted first, as SetLevel replaces MaxExperience: 3 held plus 10 gained, with 4
            // needed, leaves 9 towards the next level.
            player.Experience -= player.MaxExperience;
            SetLevel(player, player.Level + 1);
        }
        if (player.Level == Mode.HighestLevel)
            player.Experience = player.MaxExperience;
    }

    public void SetLevel(PlayerState player, int level)
    {
        player.Level = Math.Clamp(level, 1, Mode.HighestLevel);
        player.MaxExperience = Mode.LevelExperience[Math.Min(player.Level, Mode.LevelExperience.Length) - 1];
        if (player.Level == Mode.HighestLevel)
            player.Experience = player.MaxExperience;
        match.Pieces.CheckLimit(player);
    }

    /// <param name="experience">Towards the next level; more than that needs raises the level further.</param>
    public void SetLevel(PlayerState player, int level, int experience)
    {
        SetLevel(player, level);
        // Drops what was held before, so only the given experience counts; at the highest level
        // AddExperience fills it up again.
        player.Experience = 0;
        AddExperience(player, Math.Max(experience, 0));
    }
}
