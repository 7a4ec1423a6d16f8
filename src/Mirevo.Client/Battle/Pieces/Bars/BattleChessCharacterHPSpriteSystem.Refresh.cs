namespace Mirevo.Client.Battle;

public sealed partial class BattleChessCharacterHPSpriteSystem
{
    /// <summary>The bar hangs as much below the place for signs over the head, where it hides less of those behind.</summary>
    const float BelowSigns = .22f;

    /// <summary>As much nearer to the viewer.</summary>
    const float BeforeHead = .6f;

    /// <summary>Share of the way that the trailing bar covers in 1/60 s.</summary>
    const float TrailingSpeed = .08f;

    /// <summary>From here on the skill counts as ready.</summary>
    const float AsGoodAsReady = .99f;

    /// <summary>Measured while the figure still stands at rest, so that the bar does not nod with its head.</summary>
    static float HeadRoomOf(Node figure) =>
        figure.Get<ActorModelBinder>()?.HudNode is { } signs
            ? (signs.Position.Y - figure.Position.Y) / figure.LocalScale.Y : 1 + BelowSigns;

    /// <summary>Fighters grow and shrink. Horns and hats stay behind their own bar.</summary>
    static void KeepAboveHead(ChessCharacterHPSpritePerformer bar)
    {
        if (bar.follower.attachTransform is not { IsDestroyed: false } figure
            || Camera.Main is not { } viewer) // for who comes back, the fight is there first
            return;
        var above = new Vector3(0, bar.headRoom * figure.LocalScale.Y - BelowSigns, 0);
        bar.follower.offset = above + Vector3.Normalize(viewer.Node.Position - figure.Position - above) * BeforeHead;
    }

    void Refresh(ChessCharacterHPSpritePerformer bar)
    {
        KeepAboveHead(bar);
        var fighter = bar.attachEntity;
        if (!Entities.TryGet<HPMaxData>(fighter, out var most) || !Entities.TryGet<HPData>(fighter, out var health)
            || !RefreshHealth(bar, most, health))
            return;
        if (Entities.TryGet<SkillTotalCDData>(fighter, out var total) && Entities.TryGet<SkillCDData>(fighter, out var left))
            RefreshCoolDown(bar, total, left);
        if (Entities.TryGet<MagicMaxData>(fighter, out var full) && Entities.TryGet<MagicData>(fighter, out var mana))
            RefreshMana(bar, full, mana);
    }

    /// <summary>False for somebody who cannot have health.</summary>
    bool RefreshHealth(ChessCharacterHPSpritePerformer bar, in HPMaxData most, in HPData health)
    {
        if (bar.hpMaxVersion == most.version && bar.hpVersion == health.version)
            return true;
        if (most.hp_max == 0)
            return false;
        var share = Math.Clamp((float)health.hp / most.hp_max, 0, 1);
        if (bar.hpMaxVersion != most.version)
        {
            bar.SetMaxHP(most.hp_max);
            bar.SetScale(bar.decHPSprite, share);
        }
        else
        {
            var trailing = bar.spEntityComArray[Trailing];
            var scale = bar.decHPSprite.LocalScale;
            _commands.AddOrSetComponentDataDelay(trailing,
                new ScaleInterpolation { startScale = scale, endScale = scale with { X = share } });
            _commands.AddOrSetComponentDataDelay(trailing, new InterpolationSpeed { scale = TrailingSpeed });
        }
        bar.SetCurrentHP(Math.Max(0, health.hp));
        (bar.hpMaxVersion, bar.hpVersion) = (most.version, health.version);
        return true;
    }

    void RefreshCoolDown(ChessCharacterHPSpritePerformer bar, in SkillTotalCDData total, in SkillCDData left)
    {
        if (total.totalCDData <= 0 || bar.cdVersion == left.version)
            return;
        bar.cdVersion = left.version;
        var share = (total.totalCDData - left.currentCD) / total.totalCDData;
        bar.SetScale(bar.cdSprite, share);
        if (bar.isCDShow == share < AsGoodAsReady)
            return;
        bar.isCDShow = !bar.isCDShow;
        CommonHelper.SetEntityShowEnable(bar.spEntityComArray[CoolDown], Entities, bar.isCDShow);
    }

    void RefreshMana(ChessCharacterHPSpritePerformer bar, in MagicMaxData full, in MagicData mana)
    {
        if (full.magic_max < 1 || bar.mpVersion == mana.version || !Entities.Exists(bar.spEntityComArray[Mana]))
            return;
        bar.mpVersion = mana.version;
        var scale = bar.mpSprite.LocalScale;
        _commands.AddOrSetComponentDataDelay(bar.spEntityComArray[Mana],
            new ScaleInterpolation { startScale = scale,
                endScale = scale with { X = Math.Clamp((float)mana.magic / full.magic_max, 0, 1) } });
        _commands.AddOrSetComponentDataDelay(bar.spEntityComArray[Mana], new InterpolationTime { time = BattleContextData.LOGIC_ELAPSE });
    }
}
