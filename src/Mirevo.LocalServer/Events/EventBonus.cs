namespace Mirevo.LocalServer.Events;

/// <summary>What events add to the rewards of matches.</summary>
sealed class EventBonus(EventCalendar calendar, TimeProvider clock)
{
    const uint Whole = 100, Unit = 100;

    /// <summary>100 without an event.</summary>
    public uint PercentOf(BuffEffectType kind) => Whole + Running(kind).Select(effect => effect.Value / Unit).DefaultIfEmpty().Max();

    /// <summary>No defeat costs score.</summary>
    public bool ProtectsRanks(PVPMODE mode) =>
        mode is PVPMODE.MirevoRank or PVPMODE.TeamBattleRank && Running(BuffEffectType.RankProtect).Any();

    IEnumerable<BuffEffect> Running(BuffEffectType kind)
    {
        var now = Calendar.Now(clock);
        return calendar.OfSeason().Where(each => each.Row.Type == ACTIVITYTYPE.ActivityLimitTimeBuff && each.Runs(now))
            .SelectMany(each => each.Row.BuffEffects).Where(effect => effect.Type == (uint)kind);
    }
}
