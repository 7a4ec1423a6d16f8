using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>The effects that belong to an avatar's figure: lasting ones, those of its movements, and how it strikes a loser.</summary>
public partial class FXRoleShowConfig : Component
{
    public PlayerAttackInfo AttackInfo = new();
    public PlayerAnimInfo[] AnimInfos = [];
    public PlayerShowInfo[] ShowInfos = [];

    readonly List<Node> _initEffectObjs = [], _disableNodes = [];

    /// <summary>Effects of movements that are seen now.</summary>
    readonly List<PoolResProcessor.PoolGameNode> _cacheObjs = [];

    /// <summary>Counts the movements. What waits for an earlier one doesn't appear any more.</summary>
    int _movement;

    /// <summary>Puts the lasting effects on a figure.</summary>
    public void InitModel(ActorModelBinder? binder)
    {
        if (binder == null)
            return;
        foreach (var effect in _initEffectObjs)
            if (!effect.IsDestroyed && effect.IsSelfOrBelow(Node)) // else the pool has taken it back, and somebody else may have it
                SceneObjectPoolMgr.Recycle(effect);
        _initEffectObjs.Clear();
        foreach (var info in ShowInfos)
        {
            if (SceneObjectPoolMgr.Alloc(info.EffectPath) is not { } effect)
                continue;
            effect.SetLayerSimple(Node.Layer);
            effect.ResetTransfrom(TryGetNode(binder, info.NodeName));
            _initEffectObjs.Add(effect);
        }
    }

    /// <summary>The figure itself if it has no such node.</summary>
    public static Node? TryGetNode(ActorModelBinder? binder, string nodeName) =>
        binder == null ? null : nodeName != "" && binder.TryGetNode(nodeName) is { } node ? node : binder.Node;

    /// <summary>Shows and hides what belongs to a movement.</summary>
    public void PlayAnimShow(ActorModelBinder? binder, string animName)
    {
        if (binder == null || !Node.ActiveInTree)
            return;
        _movement++;
        foreach (var info in AnimInfos)
        {
            if (info.AnimName != animName)
                continue;
            if (info.EffectPath != "")
                StartRoutine(ShowEffect(binder, info, _movement));
            if (info.DisableNodeName != "")
                StartRoutine(HideNode(binder, info, _movement));
        }
    }

    /// <summary>Ends all effects of movements and shows everything that was hidden for them.</summary>
    public void Clear()
    {
        foreach (var effect in _cacheObjs)
            effect.FreeSelf(false);
        _cacheObjs.Clear();
        foreach (var node in _disableNodes)
            node.SetActive(true);
        _disableNodes.Clear();
    }

    protected override void HookDisable() => Clear();

    IEnumerator ShowEffect(ActorModelBinder binder, PlayerAnimInfo info, int movement)
    {
        yield return Wait.Seconds(info.DelayeTime);
        if (movement != _movement || PoolResProcessor.AllocateNode(info.EffectPath) is not { node: { } node } effect)
            yield break;
        node.SetLayerSimple(Node.Layer);
        node.ResetTransfrom(info.IsBind ? TryGetNode(binder, info.NodeName) : binder.Node.Parent);
        _cacheObjs.Add(effect);
        yield return Wait.Seconds(info.Duartion);
        if (_cacheObjs.Remove(effect))
            effect.FreeSelf(false);
    }

    IEnumerator HideNode(ActorModelBinder binder, PlayerAnimInfo info, int movement)
    {
        yield return Wait.Seconds(info.DisableNodeTime);
        if (movement != _movement || binder.TryGetNode(info.DisableNodeName) is not { } node)
            yield break;
        node.SetActive(false);
        _disableNodes.Add(node);
        yield return Wait.Seconds(info.DisableNodeDuartion);
        if (_disableNodes.Remove(node))
            node.SetActive(true);
    }
}
