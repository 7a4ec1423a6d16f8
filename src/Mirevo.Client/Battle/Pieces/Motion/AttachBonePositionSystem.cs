namespace Mirevo.Client.Battle;

public sealed class AttachBonePositionSystem : EntitySystem
{
    Query _new = null!, _running = null!;

    /// <summary>The node's own pose, on top of what it follows.</summary>
    public struct AttachInfo : IEntityData
    {
        public Quaternion localQuaternion;
        public Vector3 localScale;
    }

    protected override void OnCreate()
    {
        _new = Find().With<AttachBonePositionComponent>().Without<AttachInfo>().Build();
        _running = Find().With<AttachBonePositionComponent, AttachInfo>().Build();
    }

    protected override void OnUpdate()
    {
        foreach (var entity in _new.Each())
        {
            if (Entities.GetObject<AttachBonePositionComponent>(entity) is not { IsDestroyed: false } follower)
                continue;
            var pose = new AttachInfo { localQuaternion = follower.Node.LocalRotation, localScale = follower.Node.LocalScale };
            Entities.Add(entity, pose);
            Follow(follower, pose);
        }
        if (Quality.WorldWaits)
            return; // or bars would tremble above their figures
        foreach (var chunk in _running)
        {
            var followers = chunk.Objects<AttachBonePositionComponent>();
            var poses = chunk.Read<AttachInfo>();
            for (var i = 0; i < followers.Length; i++)
                Follow(followers[i], poses[i]);
        }
    }

    static void Follow(AttachBonePositionComponent? follower, in AttachInfo pose)
    {
        if (follower is not { IsDestroyed: false, attachTransform: { IsDestroyed: false, ActiveInTree: true } leader })
            return;
        var node = follower.Node;
        if (Follows(AttachBonePositionComponent.AttachFlag.POSITION_SHIFT))
            node.Position = leader.Position + follower.offset;
        if (Follows(AttachBonePositionComponent.AttachFlag.ROTGATE_SHIFT))
            node.Rotation = pose.localQuaternion * leader.Rotation;
        if (Follows(AttachBonePositionComponent.AttachFlag.SCALE_SHIFT))
            node.LocalScale = pose.localScale * leader.Scale;

        bool Follows(AttachBonePositionComponent.AttachFlag what) => (follower.flag & (int)what) != 0;
    }
}
