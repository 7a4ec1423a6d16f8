namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    const string BuiltInModel = "role/templates/p001/p001_q1";

    const float OverHat = .28f;

    /// <summary>Figures of avatars have a single size, which they tell for this star level.</summary>
    const int SizeLevel = 2;

    /// <summary>Avatars whose figures are there.</summary>
    static readonly List<BattleChessPlayerPerformer> _shown = [];
    static readonly List<SkinRenderer> _parts = [];

    Animator? _animator;
    RoleAnimInfo _animInfo = RoleAnimInfo.Get((AnimatorGraph?)null);
    FXTrailClear? _trailClear;
    Tween _travel;
    float _travelSize = 1;
    ChessPlayerHud? _hud;
    ChessPlayerName? _name;

    /// <summary>The figure. Null while nobody watches the board.</summary>
    public Node? Model { get; private set; }

    public ActorModelBinder? ModelBinder { get; private set; }

    public ActorEffectBinder? EffectBinder { get; private set; }

    /// <summary>Null if the figure doesn't strike.</summary>
    public AvatarStrike? Strike => EffectBinder?.FXShowConfig?.Node.GetOrAdd<AvatarStrike>();

    /// <summary>Grows with each win of a streak.</summary>
    public float Scale { get; private set; } = 1;

    RoleEntityPerformer? Role => Model?.Get<RoleEntityPerformer>();

    /// <param name="combo">Wins in a row.</param>
    public static float RoundComboToScale(int combo)
    {
        var config = BattleConfig.Instance;
        return FixedMath.FixToFloat(config.ChessPlayerDefaultScale
            + config.ChessPlayerIncScale * Math.Clamp(combo, 0, config.ChessPlayerIncScaleCnt));
    }

    public Node? GetRootTransform() => _rootNode;

    /// <summary>Null if the figure isn't there or lacks the point.</summary>
    public Node? GetAttachNode(EffectAttachPos pos) =>
        Model == null ? null : pos == EffectAttachPos.Foot ? _rootNode : RoleEntityPerformer.GetAttachNode(Model, pos);

    /// <summary>Sizes the figure for the present streak.</summary>
    public void RefreshModelScale()
    {
        if (Model == null)
            return;
        Model.LocalScale = new Vector3(_travelSize * Scale * (Role?.Config?.GetLvlConfig(SizeLevel).SceneScale ?? 1));
        LiftToHead(_hud);
        LiftToHead(_name);
    }

    /// <summary>
    /// Grows out of the light in which it comes to a board, or vanishes into the one in which it leaves.
    /// A new figure has its full size.
    /// </summary>
    public void Travel(bool isEnter)
    {
        if (Model == null)
            return;
        _travel.Kill();
        _travelSize = isEnter ? TravelLight.Smallest : 1;
        _travel = Tween.To(() => _travelSize, Resize, isEnter ? 1 : TravelLight.Smallest, TravelLight.Time);
        Resize(_travelSize);
    }

    public void InitModel()
    {
        if (Model != null)
        {
            TryReFreshName();
            return;
        }
        if (GetModel() is not { } model)
            return;
        Model = model;
        _shown.Add(this);
        model.ResetTransfrom(_rootNode);
        model.SetLayer("Default");
        ModelBinder = model.GetOrAdd<ActorModelBinder>();
        ModelBinder.Rebind();
        (EffectBinder, _trailClear, _animator) = (model.Get<ActorEffectBinder>(), model.GetOrAdd<FXTrailClear>(), model.Get<Animator>());
        _animInfo = RoleAnimInfo.Get(_animator);
        Place();
        model.LocalRotation = Turn;
        RefreshModelScale();
        if (State is not (ChessPlayerState.ForceMove or ChessPlayerState.PauseMove))
            State = ChessPlayerState.Idle;
        SafePlayAnim(State == ChessPlayerState.ForceMove ? AnimName_Run : AnimName_Idle);
        FreshCacheEffect();
        TryReFreshName();
    }

    public void UninitModel()
    {
        if (Model == null)
            return;
        EffectBinder?.FXShowConfig?.Get<AvatarStrike>()?.StopAttack();
        _travel.Kill();
        _travelSize = 1;
        _volley.Release();
        ChessPlayerHud.Recycle(_hud);
        TryDestoryName();
        HideEffects();
        SceneObjectPoolMgr.RecycleRecursively(Model);
        (Model, ModelBinder, EffectBinder, _trailClear, _animator, _hud, _curAnim) = (null, null, null, null, null, null, null);
        _shown.Remove(this);
    }

    /// <summary>The player being watched needs no name.</summary>
    public void TryReFreshName()
    {
        if (Player.ID == BattleLogicHelper.LockPlayer?.ID)
            TryDestoryName();
        else
            TryCreateOrReFreshName();
    }

    static void FreshChessPlayerNameWhenSwitch()
    {
        foreach (var avatar in _shown)
            avatar.TryReFreshName();
    }

    /// <summary>What the player has chosen, or else the skin that the match knows, or else any.</summary>
    Node? GetModel()
    {
        var data = Player.Data;
        if (data.ChessPlayer is not { ModelPath: not "" } chosen)
        {
            var path = GoodsData.Create(data.ChessPlayerSkinId, 0) is GoodsDataChessPlayerSkin skin ? skin.ModelPath : BuiltInModel;
            return ChessPlayerDecorateHelper.GetChessPlayerModel(path, data.ChessPlayerDecorateIds, false);
        }
        var model = ChessPlayerDecorateHelper.GetChessPlayerModel(chosen.ModelPath, chosen.GetDecorateModelRes, false);
        if (model != null)
            ChessPlayerDecorateHelper.FreshChessPlayerDecorate(model, data.ChessPlayerDecorateIds, false);
        return model;
    }

    void TryCreateOrReFreshName()
    {
        if (_name == null)
        {
            _name = ChessPlayerName.Alloc(Player.Data.UserName, GetPass(), _rootNode!);
            LiftToHead(_name);
        }
        if (_name != null)
            _name.Node.LocalScale = Area.ChessPlayerRoot.LocalScale;
    }

    void Resize(float size)
    {
        _travelSize = size;
        RefreshModelScale();
    }

    void TryDestoryName()
    {
        ChessPlayerName.Recycle(_name);
        _name = null;
    }

    uint GetPass() => BattleLogicHelper.CreateInfo is { IsOfflineModel: false }
        ? PlayerInfoManager.Instance.GetPlayerInfo(Player.Data.UserId, true)?.BattlePassportSpecialNameType ?? 0 : 0;

    /// <summary>Hats are higher than heads, and their feathers still higher.</summary>
    void LiftToHead(Component? overhead)
    {
        if (overhead == null || GetAttachNode(EffectAttachPos.Hud) is not { } head)
            return;
        var top = head.Position.Y;
        _parts.Clear();
        Model!.GetAllBelow(_parts);
        foreach (var part in _parts)
            top = Math.Max(top, part.RestBounds.Max.Y);
        overhead.Node.Position = overhead.Node.Position with { Y = top + OverHat };
    }
}
