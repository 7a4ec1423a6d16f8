namespace Mirevo.Client.Battle;

public sealed partial class BattleBindPerformerSystem
{
    void ProcessNode(BindNode node, Entity effect, Entity model)
    {
        if (Entities.GetObject<Node>(model) is not { } figure || Entities.GetObject<Node>(effect) is not { } shown)
            return;
        var socket = BattleLogicHelper.GetBindTransform(node.bindType, figure.GetOrAdd<ActorModelBinder>());
        if (!string.IsNullOrEmpty(node.resEffect))
            _commands.AddComponentData(effect, new AreaPerformerData { attachEntity = node.heroEntity }, false);
        if (node.cmdType == Type.CREATE)
            Put(node, effect, shown, socket);
        else
            Attach(node, effect, shown, socket, figure);

        node.targetEntity = effect;
        if (node.keepTime > 0)
            Entities.AddOrSetComponentData(effect, new AutoDestroyKeepTime { destroyTime = node.keepTime, isUsedPool = true });
        ClearTrails(effect);
        node.loadComplete?.Invoke(effect, node.userData);
    }

    void Put(BindNode node, Entity effect, Node shown, Node socket)
    {
        if (node.isAttachScale)
        {
            _commands.AddOrSetComponentDataDelay(effect, new LocalScale { localScale = socket.Scale });
            shown.LocalScale = socket.Scale;
        }
        _commands.AddOrSetComponentDataDelay(effect, new LocalY { initY = socket.Position.Y });
        shown.Position = socket.Position;
        if (Entities.TryGet<AreaPerformerData>(effect, out var data))
            Entities.Write<AreaPerformerData>(effect) = new AreaPerformerData { attachEntity = data.attachEntity };
    }

    void Attach(BindNode node, Entity effect, Node shown, Node socket, Node figure)
    {
        var follower = Entities.AddOrGetComponentObject<AttachBonePositionComponent>(effect);
        if (node.attchType == AttachTargetType.KeepWorld)
            (follower.attachTransform, follower.offset) = (figure, socket.Position - figure.Position + node.offset);
        else
            follower.attachTransform = socket;
        if (shown.GetBelow<Particles>() is { } particles)
            particles.Carrier = figure;
        var isBillboard = shown.Get<BillboardRotate>() != null;
        if (isBillboard && BattleCamera.HasInstance)
            shown.Rotation = BattleCamera.Instance.CameraTrans.Rotation;
        follower.flag = isBillboard || shown.Get<DisableRotate>() != null
            ? node.attachFlag & ~(int)AttachBonePositionComponent.AttachFlag.ROTGATE_SHIFT
            : node.attachFlag;
    }

    void ClearTrails(Entity effect)
    {
        if (Entities.GetObject<FXTrailClear>(effect) != null || Entities.GetObject<ManulFXTrailClear>(effect) != null
            || Entities.GetObject<FxFollowTrail>(effect) != null)
            _trails.Add(effect);
    }
}
