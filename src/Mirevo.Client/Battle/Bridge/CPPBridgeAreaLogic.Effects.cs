namespace Mirevo.Client.Battle;

public sealed partial class CPPBridgeAreaLogic
{
    /// <summary>Shows an effect on a node, or where that is now. All effects are only shown while the board is.</summary>
    public void ShowEffect(PlayEffectConfig? cfg, Node parentNode)
    {
        if (!Visible || cfg is null)
            return;
        var size = cfg.Scale == EffectScaleMode.Global ? parentNode.Scale.X : 1;
        if (cfg.Attach)
        {
            var point = RoleEntityPerformer.GetAttachNode(parentNode, cfg.AttachPos) ?? parentNode;
            Push(cfg.SkinRes, cfg.EffectTime, point, default, 1 / size);
            if (!string.IsNullOrEmpty(cfg.AudioSkinRes))
                AudioManager.Instance.PlaySound(cfg.AudioSkinRes, parentNode, 1, AudioGroupType.Effect);
            return;
        }
        Show(cfg, _artRoot, parentNode.Position - _artRoot.Position, size);
    }

    /// <inheritdoc cref="ShowEffect(PlayEffectConfig, Node)"/>
    public void ShowEffectNoLimitArea(PlayEffectConfig? cfg, Node parentNode) => ShowEffect(cfg, parentNode);

    /// <param name="position">Relative to the node.</param>
    public void ShowEffect(PlayEffectConfig? cfg, Node parentNode, Vector3 position)
    {
        if (Visible && cfg is not null)
            Show(cfg, parentNode, position, 1);
    }

    /// <param name="position">Relative to the middle of the board.</param>
    public void ShowEffectNoLimitArea(PlayEffectConfig? cfg, Vector3 position) => ShowEffect(cfg, _artRoot, position);

    /// <param name="time">Seconds.</param>
    /// <param name="parentNode">Null for the middle of the board.</param>
    /// <param name="position">Relative to the node.</param>
    public void ShowEffect(string res, float time, Node? parentNode, float scale, Vector3 position = default)
    {
        if (Visible)
            Push(res, time, parentNode ?? _artRoot, position, scale);
    }

    static void Show(PlayEffectConfig cfg, Node parent, Vector3 position, float scale)
    {
        Push(cfg.SkinRes, cfg.EffectTime, parent, position, scale);
        if (!string.IsNullOrEmpty(cfg.AudioSkinRes))
            AudioManager.Instance.PlaySound(cfg.AudioSkinRes, parent.Position + position, 1, AudioGroupType.Effect);
    }

    static void Push(string? res, float time, Node parent, Vector3 position, float scale)
    {
        if (!string.IsNullOrEmpty(res))
            BattleAreaTinyEffectSystem.s_instance?.areaEffectQueue.Add(new(res, time, parent, position,
                new Vector3(scale), Quaternion.Identity));
    }
}
