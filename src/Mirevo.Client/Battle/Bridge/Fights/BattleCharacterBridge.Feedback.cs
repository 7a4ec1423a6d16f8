namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    const string DeathEffect = "Effect/Templates/Common:death";
    const float CritTime = 5, BannerTime = 1.5f, DeathEffectTime = 1;

    /// <summary>Share of its health that a skill must take from somebody to show a number.</summary>
    const float WorthTelling = .15f;

    static readonly BattleBindPerformerSystem.OnCreateComplete _showCrit = (effect, damage) =>
        Entities.GetObject<Node>(effect)?.GetBelow<FloatText2>(includeInactive: true)?.SetText($"{damage}", Palette.Of("coral"));

    static readonly BattleBindPerformerSystem.OnCreateComplete _showSkill = (effect, damage) =>
        Entities.GetObject<Node>(effect)?.GetBelow<FloatText2>(includeInactive: true)?.SetText($"{damage}", Palette.Of("lantern"));

    static readonly BattleBindPerformerSystem.OnCreateComplete _showMiss = (effect, _) =>
        Entities.GetObject<Node>(effect)?.GetBelow<FloatText2>(includeInactive: true)?.SetText(Localization.GetText("Battle_Fight_Miss"));

    static readonly BattleBindPerformerSystem.OnCreateComplete _keepBanner = (effect, _) => _lastKillStreakEftEntity = effect;

    static Entity _lastKillStreakEftEntity;

    static void OnApplyBuff(Entity entity, Entity buff)
    {
        if (BuffConfigManager.TryGetRowOf(buff, Entities, out var row) && row.dizziness > 0)
            SetAction(entity, AnimationId.Action.DIZZY);
        Entities.Add<PerformerResLoadEnable>(buff);
        Entities.Write<BuffEffectInfoTarget>(buff).characterEntity = entity;
        BattleEffectInfoCharacterProcessor.instance.PostApplyProcessor(buff, Entities);
        ShowEffect(Entities.Get<EffectInfoConfigIndex>(buff).configIndex, buff, entity, 0);
    }

    /// <summary>Counts the damage for whoever caused it, and shows critical hits and strong skills.</summary>
    static void OnDamage(nint fighter, nint source, nint summoner, int damage, float crit, bool isSkill)
    {
        if (fighter == source)
            return;
        var dealer = new BattleCharacter(summoner != 0 ? summoner : source, false);
        if (s_cache.TryGetValue(source, out var sourceEntity)
            && BattleLogicHelper.GetPlayer((uint)Entities.Get<AreaOwner>(sourceEntity).index) is { } host)
            Count(dealer.player_index == host.ID ? host.CacheData.ChessmanStatDict : host.CacheData.SufferedStatDict,
                dealer.id, damage, isSkill);
        Jolts.Hit(s_cache[fighter], sourceEntity, isSkill || crit > 1, Entities);
        if (!isSkill)
            BlowEffects.Show(s_cache[fighter], sourceEntity, Entities);
        if (crit > 1)
            ShowText(s_cache[fighter], CritTime, "Common/Templates/FloatText_Crit", damage, _showCrit);
        else if (isSkill && Entities.TryGet<HPMaxData>(s_cache[fighter], out var most) && damage >= most.hp_max * WorthTelling)
            ShowText(s_cache[fighter], CritTime, "Common/Templates/FloatText_Crit", damage, _showSkill);
    }

    static void Count(SortedDictionary<int, BattlePlayerChessmanStat> stats, int id, int damage, bool isSkill)
    {
        if (!stats.TryGetValue(id, out var stat))
            stats[id] = stat = new BattlePlayerChessmanStat { ChessId = (uint)id };
        stat.TotalDamage += damage;
        if (isSkill)
            stat.SkillDamage += damage;
        else
            stat.BaseDamage += damage;
    }

    static void ShowText(Entity entity, float time, string template, object? data, BattleBindPerformerSystem.OnCreateComplete? callback) =>
        ShowShort(entity, time, default, EffectBindSocket.m_buff, template, data, callback);

    static void ShowShort(Entity entity, float time, Vector3 offset, EffectBindSocket socket, string template, object? data,
        BattleBindPerformerSystem.OnCreateComplete? callback)
    {
        if (!BattleCommandSystem.IsCatchingUp)
            BattleAreaTinyEffectSystem.PushTinyInfo(Entities, entity, time, offset, socket, template, true, data, callback);
    }

    static void OnVampire(Entity entity)
    {
        if (BattleConfig.Instance.HpStealRes is { } effect)
            ShowShort(entity, effect.EffectTime, default, EffectBindSocket.e_spine, effect.SkinRes, null, null);
    }

    static void OnKillStreak(Entity entity, int streak)
    {
        if (BattleCommandSystem.IsCatchingUp || !BattleLogicHelper.CheckKillStreakShowEft((uint)streak) || !new UIChessData(entity).isHero)
            return;
        if (Entities.Has<AutoDestroyKeepTime>(_lastKillStreakEftEntity))
            Entities.Write<AutoDestroyKeepTime>(_lastKillStreakEftEntity).destroyTime = 0;
        _lastKillStreakEftEntity = default;
        var name = GameSettings.Instance.IsChinese() ? "Common_jibai" : "Common_KO";
        ShowShort(entity, BannerTime, new Vector3(0, 1.3f, .5f - .02f * streak), EffectBindSocket.None,
            $"Effect/Templates/Common:{name}{streak}", streak, _keepBanner);
        AudioManager.Instance.PlaySound($"Sound/UI:KO{(streak is >= 3 and <= 8 ? (streak - 1) / 2 : 4)}", 1, AudioGroupType.Effect);
    }
}
