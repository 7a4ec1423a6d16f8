using System.Collections;
using PlayerAttackInfo = Mirevo.Client.Render.FXRoleShowConfig.PlayerAttackInfo;

namespace Mirevo.Client.Battle;

/// <summary>The blow of an avatar against a loser, as the figure's <see cref="FXRoleShowConfig"/> describes it.</summary>
public class AvatarStrike : Component
{
    /// <summary>Seconds.</summary>
    const float EffectTime = 3, LongestLoading = 1;

    readonly BulletVolley _volley = new();
    BattleChessPlayerPerformer? _striker, _struck;
    Routine? _playRoutine;

    /// <summary>Lets an avatar strike another one.</summary>
    /// <param name="self">The one whose figure this belongs to.</param>
    /// <param name="comboBreak">The other one loses a long streak.</param>
    /// <param name="loseHp">Health that the other one loses.</param>
    /// <returns>About how many milliseconds it takes; 0 if nobody can see it.</returns>
    public int PlayerAttackEffect(BattleChessPlayerPerformer self, BattleChessPlayerPerformer target, bool comboBreak, int loseHp)
    {
        if (self.Model == null || target.Model == null || !self.Area.Visible)
            return 0;
        var show = Get<FXRoleShowConfig>()!;
        show.Clear();
        StopAttack();
        (_striker, _struck) = (self, target);
        _playRoutine = StartRoutine(Attack(show.AttackInfo, self, target, comboBreak, loseHp));
        return target.GetAnimLenth(show.AttackInfo.HitAnim) + (int)((show.AttackInfo.TriggerTime + show.AttackInfo.FlyMoveTime) * 1000);
    }

    /// <summary>Ends a blow wherever it is. Both may move again.</summary>
    public void StopAttack()
    {
        StopRoutine(_playRoutine);
        _volley.Release();
        _striker?.EndResult();
        _struck?.EndResult();
        (_playRoutine, _striker, _struck) = (null, null, null);
    }

    protected override void HookDisable() => StopAttack();

    IEnumerator Attack(PlayerAttackInfo info, BattleChessPlayerPerformer self, BattleChessPlayerPerformer target, bool comboBreak,
        int loseHp)
    {
        var look = StrikeLook.Of(self.Player);
        self.BeginResult(target);
        target.BeginResult(self);
        self.SafePlayAnim(info.ShowAnim);
        target.SafePlayAnim("idle");
        var end = Time.Now + self.GetAnimLenth(info.ShowAnim) / 1000f;
        yield return Wait.Seconds(info.TriggerTime);

        var hand = NodeOf(self, info.SFNodeName);
        if (info.IsBindSF)
            self.Area.ShowEffect(look.Launch, EffectTime, hand, 1);
        else
            self.Area.ShowEffect(look.Launch, EffectTime, null, 1, hand.Position - self.Area.ArtRoot.Position);
        if (look.Shot != "" && target.Model != null)
            yield return Throw(info, look.Shot, self, NodeOf(target, info.AttachTargetPos));

        if (target.Model != null)
        {
            target.BeHit(look, NodeOf(target, info.AttachTargetPos), comboBreak, loseHp, self.CheckCanPlayerSound());
            target.SafePlayAnim(info.HitAnim);
            yield return Wait.Seconds(target.GetAnimLenth(info.HitAnim) / 1000f);
            target.EndResult();
        }
        if (end > Time.Now)
            yield return Wait.Seconds((float)(end - Time.Now));
        StopAttack();
    }

    /// <summary>Nothing is thrown if it takes too long to load.</summary>
    IEnumerator Throw(PlayerAttackInfo info, string shot, BattleChessPlayerPerformer self, Node target)
    {
        var pool = PoolResProcessor.GetPoolSceneObject(shot);
        for (var latest = Time.Now + LongestLoading; !pool.CheckComplete(); )
        {
            if (Time.Now > latest)
                yield break;
            yield return null;
        }
        var (root, source, first) = (self.Area.ArtRoot, NodeOf(self, info.AttachSrcPos), pool.AllocateNode());
        if (_volley.Add(first, root) is { } flight)
        {
            for (var i = 1; i < flight.fireCount; i++)
                _volley.Add(pool.AllocateNode(), root);
            yield return ParabolaMoveConfig.StartMove(_volley.Flights, source, target);
        }
        else if (first.node is { } bullet)
        {
            bullet.Position = source.Position;
            TraceDestroyObject.StartTrace(bullet, target, info.FlyMoveTime);
            yield return Wait.Seconds(info.FlyMoveTime);
        }
        _volley.Release();
    }

    static Node NodeOf(BattleChessPlayerPerformer avatar, string name) => FXRoleShowConfig.TryGetNode(avatar.ModelBinder, name)!;
}
