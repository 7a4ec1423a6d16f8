namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer : IEventHandler<PlayerSwitchEvent>, IEventHandler<BattleResultEvent>,
    IEventHandler<PlayerDataUpdateEvent>
{
    /// <summary>Wins in a row whose end is worth an effect.</summary>
    const int LongStreak = 5;

    const uint GuardEffect = 111;
    const int PollTime = 30, LongestLoading = 1000;

    /// <summary>Above the foot of a creep.</summary>
    const float ThrowHeight = .5f;

    static readonly ChessmanPlayerEffectResMeta _guard = new()
    {
        Res = "Effect/Templates/Common:Common_mushi", PosMode = EffectPosMode.Attach, AttachPos = EffectAttachPos.Foot,
        ScaleMode = EffectScaleMode.Default, Scale = 1.5f,
    };

    readonly BulletVolley _volley = new();
    int _curRoundCombo;

    /// <summary>The own avatar goes along to the board that the player looks at.</summary>
    public void OnProcess(ref PlayerSwitchEvent e)
    {
        if (!e.IsLock)
            return;
        FreshChessPlayerNameWhenSwitch();
        if (IsHost && BattleLogicHelper.GetPlayer(e.Id) is { } watched && watched.battleAreaLogic != Area)
            BattleLogicHelper.FrameProcessor.VisitPlayer((int)watched.ID);
    }

    public void OnProcess(ref BattleResultEvent e)
    {
        var core = Player.playerCPPCore;
        if (IsEnemy || e.PlayerPresenter.swigCPtr != core.swigCPtr)
            return;
        var (results, index) = (core.battle_results, e.Round - 1);
        if (index < 0 || index >= results.Count || results[index] is not { isDraw: false } result)
            return;
        var isStreakBroken = _curRoundCombo >= LongStreak && core.continue_winning < 1;
        _curRoundCombo = core.continue_winning;
        Scale = RoundComboToScale(_curRoundCombo);
        if (Player.CampId != Area.CampId)
            return;
        var (enemy, isHome) = (BattleLogicHelper.GetPlayer((uint)core.current_enemy), Player.ID == Area.ID);
        if (result.isWinner)
            _action.Start(isHome ? WinAction(enemy) : PlayVictory());
        else if (result.damage != 0)
            _action.Start(isHome ? LoseAction(enemy, isStreakBroken, result.damage) : PlayFail(enemy, isStreakBroken, result.damage));
    }

    public void OnProcess(ref PlayerDataUpdateEvent e)
    {
        var core = Player.playerCPPCore;
        if (e.PlayerPresenter.swigCPtr != core.swigCPtr)
            return; // others still tell when this player has gone
        if (e.DataType == PlayerDataUpdateEvent.Type.BattleCardChange)
            ShowGuard(core);
        else if (e.DataType == PlayerDataUpdateEvent.Type.Online && !core.online_status && !IsHost && !IsEnemy && Area.ID != Player.ID)
            Visit(Player.ID); // whoever has left looks at nobody's board any more
    }

    /// <summary>The player loses less health than usual.</summary>
    void ShowGuard(PlayerPresentation core)
    {
        if (core.damage_reduce <= 0)
            RemoveEffectRes(GuardEffect);
        else if (!_cacheEffect.ContainsKey(GuardEffect))
            AddEffectRes(GuardEffect, _guard);
    }

    /// <summary>Strikes the opponent, who then leaves, and cheers.</summary>
    IEnumerator<int> WinAction(ChessPlayerBridge? enemy)
    {
        RefreshModelScale();
        if (Area.Visible && Model != null && AvatarOf(enemy) is { } loser && Strike is { } strike)
        {
            yield return strike.PlayerAttackEffect(this, loser, false, 0);
            strike.StopAttack();
            Area.RemoveChessPlayer(loser.Player.ID);
        }
        _action.Start(PlayVictory());
    }

    IEnumerator<int> PlayVictory()
    {
        if (State == ChessPlayerState.ForceMove)
            yield break;
        PlayWinSound();
        yield return BeginResult(AnimName_Win);
        EndResult();
    }

    IEnumerator<int> PlayFail(ChessPlayerBridge? enemy, bool comboBreak, int loseHp)
    {
        BeAttack(enemy, comboBreak, loseHp);
        if (State == ChessPlayerState.ForceMove)
            yield break;
        yield return BeginResult(AnimName_Lose);
        EndResult();
    }

    /// <summary>The opponent strikes, or all creeps that are left.</summary>
    IEnumerator<int> LoseAction(ChessPlayerBridge? enemy, bool comboBreak, int loseHp)
    {
        var striker = AvatarOf(enemy);
        if (striker?.Strike is { } strike)
        {
            yield return strike.PlayerAttackEffect(striker, this, comboBreak, loseHp);
            strike.StopAttack();
            striker._action.Start(striker.PlayVictory());
            yield break;
        }
        if (striker != null)
            yield return PlayerBulletFly(striker);
        else if (enemy == null && Model != null && Area.Visible && StrikeLook.Of(null) is { Shot: not "" } look)
        {
            var pool = PoolResProcessor.GetPoolSceneObject(look.Shot);
            for (var waited = 0; !pool.CheckComplete() && waited < LongestLoading; waited += PollTime)
                yield return PollTime;
            if (pool.CheckComplete())
                ThrowAll(pool, PointFor(look.IsShotOnGround));
            while (_volley.IsBusy)
                yield return PollTime;
            _volley.Release();
        }
        BeAttack(enemy, comboBreak, loseHp);
        if (State == ChessPlayerState.ForceMove)
            yield break;
        yield return BeginResult(AnimName_Hit);
        EndResult();
    }

    /// <returns>Its length in milliseconds.</returns>
    int BeginResult(string movement)
    {
        State = ChessPlayerState.ForceAnim;
        SafePlayAnim(movement);
        return GetAnimLenth(movement);
    }

    /// <summary>Null if it isn't here.</summary>
    BattleChessPlayerPerformer? AvatarOf(ChessPlayerBridge? player) =>
        player == null ? null : Area.ChessPlayers.Find(avatar => avatar.Player == player);

    Node PointFor(bool isOnGround) => GetAttachNode(isOnGround ? EffectAttachPos.Foot : EffectAttachPos.Body) ?? Model!;

    void BeAttack(ChessPlayerBridge? enemy, bool comboBreak, int loseHp)
    {
        var look = StrikeLook.Of(enemy);
        if (Model != null)
            BeHit(look, PointFor(look.IsHitOnGround), comboBreak, loseHp, CheckCanPlayerSound());
    }

    /// <returns>Milliseconds until it arrives.</returns>
    int PlayerBulletFly(BattleChessPlayerPerformer striker)
    {
        var (time, look) = (BattleConfig.Instance.AttackPlayerBulletMoveTime, StrikeLook.Of(striker.Player));
        if (look.Shot == "" || Model == null || !Area.Visible || striker.GetAttachNode(EffectAttachPos.Body) is not { } source)
            return time;
        if (SceneObjectPoolMgr.Alloc(look.Shot, Area.ArtRoot, source.Position - Area.ArtRoot.Position, Vector3.One,
            Quaternion.Identity) is not { } bullet)
            return time;
        if (bullet.Get<FxTemplateConfig>()?.GetParamValue<int>("Duration") is { } own and not 0)
            time = own;
        var flight = (time + 50) / 1000f;
        AutoDestroyObject.AutoDestroy(bullet, flight);
        TraceDestroyObject.StartTrace(bullet, PointFor(look.IsShotOnGround), flight);
        return time;
    }

    /// <summary>Each opponent left on the board throws one.</summary>
    void ThrowAll(PoolResProcessor.PoolSceneObject pool, Node target)
    {
        foreach (var entity in Player.totalCharacters)
            if (new UIChessData(entity) is { IsNotNull: true, IsVailModel: true, ModelRoot: { } creep } piece
                && BattleLogicHelper.GetPlayer(piece.OwnerId)?.CampId != Player.CampId
                && _volley.Add(pool.AllocateNode(), Area.ArtRoot) is { } flight)
                flight.StartMove(creep.Position + new Vector3(0, ThrowHeight, 0), target.Position);
    }
}
