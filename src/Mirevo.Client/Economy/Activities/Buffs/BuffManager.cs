namespace Mirevo.Client.Economy;

/// <summary>Bonuses for a limited time, from cards and from events.</summary>
[AutoCreateSingleton]
public class BuffManager : Singleton<BuffManager>
{
    /// <param name="tip">Effect and remaining time, if requested.</param>
    public bool CheckBuffValid(BuffEffectType type, out string tip, bool packTip = false)
    {
        tip = "";
        if (type == BuffEffectType.Passport)
            return CheckPass(packTip, ref tip);
        var (end, key) = CardOf(type);
        if (end > 0 && !packTip)
            return true;
        var events = Running(type);
        if (packTip)
            tip = Describe(events, type, end > 0 ? Localization.GetText(key, TimeTo(end)) : null);
        return end > 0 || events.Count > 0;
    }

    /// <summary>Some paid passes bring more stars.</summary>
    static bool CheckPass(bool packTip, ref string tip)
    {
        var pass = BattlePassportMgr.Instance;
        if (!pass.IsValid || !pass.IsCoefficient)
            return false;
        if (packTip)
            tip = Localization.GetText("Bag_Tips_3102", $"{pass.Coefficient * 100:0.##}%", pass.PeriodName);
        return true;
    }

    /// <summary>When the player's card ends; 0 if there is none.</summary>
    static (long End, string Key) CardOf(BuffEffectType type) => type switch
    {
        BuffEffectType.Exp when BagDataMgr.Instance.GetHasEXPBuffStart(out var end) => (end, "Bag_Buff_Des_3001"),
        BuffEffectType.Money when BagDataMgr.Instance.GetHasCandyBuffStart(out var end) => (end, "Bag_Buff_Des_3051"),
        _ => (0, ""),
    };

    /// <summary>The main screen asks every second, so nothing is made if there is nothing.</summary>
    static IReadOnlyList<CLimitTimeBuff> Running(BuffEffectType type)
    {
        if (type is not (BuffEffectType.Exp or BuffEffectType.Money or BuffEffectType.RankProtect)
            || ActivityManager.Instance.GetFromAT(ActivityType.LimitTimeBuff) == null)
            return [];
        return Find(type);
    }

    static IReadOnlyList<CLimitTimeBuff> Find(BuffEffectType type)
    {
        var now = Util.GetSvrUtcTime();
        return [.. ActivityManager.Instance.GetAllFromAT(ActivityType.LimitTimeBuff).OfType<CLimitTimeBuff>()
            .Where(each => each.CheckValidForPlayerSelf(type) && each.GetBuffStartByType(type) is { } times && times.BuffStartTime <= now
                && now < times.BuffEndTime)];
    }

    static string Describe(IReadOnlyList<CLimitTimeBuff> events, BuffEffectType type, string? card)
    {
        var lines = events.Select(each => Describe(each, type));
        return string.Join('\n', card == null ? lines : lines.Prepend(card));
    }

    static string Describe(CLimitTimeBuff bonus, BuffEffectType type)
    {
        var left = TimeTo(bonus.CurBuffAct!.BuffEndTime);
        return type switch
        {
            BuffEffectType.Exp =>
                Localization.GetFact("Activity_TimeLimitBuff_Tips_2",
                    Localization.GetText("Activity_TimeLimitBuff_Add_Buff_Exp", bonus.GetTimeLimitAddCount(type), left)),
            BuffEffectType.Money =>
                Localization.GetFact("Activity_TimeLimitBuff_Tips_1",
                    Localization.GetText("Activity_TimeLimitBuff_Add_Buff_Candy", bonus.GetTimeLimitAddCount(type), left)),
            _ => Localization.GetText("Activity_Buff_4", bonus.GetPvpModeDesc(Localization.ListMark)),
        };
    }

    static string TimeTo(long end) => Util.TimeToString((uint)Math.Max(0, end - Util.GetSvrUtcTime()), int.MaxValue, bSimple: true);
}
