namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    /// <summary>Lasting effects on the avatar. They outlive its figure.</summary>
    readonly Dictionary<uint, ChessPlayerEffect> _cacheEffect = [];

    /// <param name="id">Chosen by the caller. Of the same one there is never more than one.</param>
    public void AddEffectRes(uint id, ChessmanPlayerEffectResMeta meta)
    {
        if (!_cacheEffect.TryGetValue(id, out var effect))
            _cacheEffect.Add(id, effect = new ChessPlayerEffect(meta));
        effect.EndTime = float.PositiveInfinity;
        if (Area.Visible)
            ShowEffect(effect, meta);
    }

    /// <summary>Does nothing while nobody sees the avatar.</summary>
    /// <param name="time">Seconds.</param>
    public void AddEffectRes(uint id, ChessmanPlayerEffectResMeta meta, float time)
    {
        if (Model == null)
            return;
        AddEffectRes(id, meta);
        _cacheEffect[id].EndTime = Time.Now + time;
    }

    public void RemoveEffectRes(uint id)
    {
        if (_cacheEffect.Remove(id, out var effect))
            SceneObjectPoolMgr.Recycle(effect.Obj);
    }

    void FreshCacheEffect()
    {
        foreach (var effect in _cacheEffect.Values)
            ShowEffect(effect, effect.Meta);
    }

    void HideEffects()
    {
        foreach (var effect in _cacheEffect.Values)
            SceneObjectPoolMgr.Recycle(ref effect.Obj);
    }

    void EndEffects()
    {
        foreach (var (id, effect) in _cacheEffect)
            if (effect.EndTime <= Time.Now)
                RemoveEffectRes(id);
    }

    void ShowEffect(ChessPlayerEffect effect, ChessmanPlayerEffectResMeta meta)
    {
        SceneObjectPoolMgr.Recycle(ref effect.Obj);
        if (SceneObjectPoolMgr.Alloc(meta.Res) is not { } node)
            return;
        effect.Obj = node;
        var point = GetAttachNode(meta.AttachPos) ?? _rootNode!;
        switch (meta.PosMode)
        {
            case EffectPosMode.Attach:
                node.ResetTransfrom(point);
                if (meta.ScaleMode == EffectScaleMode.Model)
                    node.LocalPosition = new Vector3(0, meta.HeightOffset * Scale, 0);
                node.LocalScale = new Vector3(meta.ScaleMode switch
                {
                    EffectScaleMode.Model => meta.Scale * Scale,
                    EffectScaleMode.Global => meta.Scale / point.Scale.X,
                    _ => meta.Scale,
                });
                break;
            case EffectPosMode.GroundPos:
                node.Position = _rootNode!.Position + new Vector3(0, meta.HeightOffset, 0);
                node.LocalScale = new Vector3(meta.Scale);
                break;
            case EffectPosMode.BodyPos:
                node.ResetTransfrom(Area.ArtRoot);
                node.LocalPosition = point.Position - Area.ArtRoot.Position + new Vector3(0, meta.HeightOffset, 0);
                node.LocalScale = new Vector3(meta.ScaleMode switch
                {
                    EffectScaleMode.Model => meta.Scale * Scale,
                    EffectScaleMode.Global => meta.Scale,
                    _ => meta.Scale * point.Scale.X,
                });
                break;
        }
    }

    sealed class ChessPlayerEffect(ChessmanPlayerEffectResMeta meta)
    {
        public readonly ChessmanPlayerEffectResMeta Meta = meta;

        /// <summary>Null while nobody sees it.</summary>
        public Node? Obj;

        /// <summary>In seconds of the game.</summary>
        public double EndTime;
    }
}
