namespace Mirevo.Client.Battle;

/// <summary>Holds a bone of a figure at a place, whatever the figure does.</summary>
sealed class BonePull
{
    readonly Animator _animator;
    readonly Node _bone;
    readonly Vector3 _place;

    public BonePull(Animator animator, Node bone)
    {
        (_animator, _bone, _place) = (animator, bone, bone.LocalPosition);
        animator.AfterPose += Pull;
    }

    /// <summary>In the scene.</summary>
    public Vector3 Target { get; set; }

    public bool IsAlive => !_animator.IsDestroyed && !_bone.IsDestroyed;

    public void End()
    {
        _animator.AfterPose -= Pull;
        if (!_bone.IsDestroyed)
            _bone.LocalPosition = _place; // no movement may bring it back
    }

    void Pull()
    {
        if (_bone.IsDestroyed)
            return;
        if (_bone.Parent is { } parent)
            parent.Rotation = Quaternion.Identity;
        _bone.Position = Target;
    }
}
