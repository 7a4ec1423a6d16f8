/*
 * Watches objects from SceneObjectPool through a CullGroup and switches their parts as they come
 * into or leave the camera's view. Init binds the camera and subscribes to the pool; from then on
 * an allocation adds a sphere and a target, HookUpdate moves the spheres along, and recycling or
 * destruction ends in Forget. The list of targets and the spheres share their indices, so both
 * must change together.
 */
namespace Mirevo.Client.Render;

/// <summary>Lets objects from pools rest while a camera doesn't see them: not drawn, not moved, their effects paused.</summary>
public class DynamicObjectVisibleController : ComponentSingleton<DynamicObjectVisibleController>
{
    const float RADIUS = .8f;

    readonly List<BoundingIndex> _targets = [];
    CullGroup? _cullGroup;
    int _ingoreLayer;

    /// <summary>On each object that was ever watched: finding its parts takes time.</summary>
    public sealed class BoundingIndex : Component
    {
        Renderer[] _renderers = [];
        Animator[] _animators = [];
        Particles[] _systems = [];

        /// <summary>Less than 0 while nobody watches it.</summary>
        internal int SphereIndex { get; set; } = -1;

        /// <summary>What its template has switched off stays off.</summary>
        internal void FillCommonAttributes()
        {
            _renderers = [.. Node.GetAllBelow<Renderer>(includeInactive: true).Where(static renderer => renderer.Enabled)];
            _animators = [.. Node.GetAllBelow<Animator>(includeInactive: true).Where(static animator => animator.Enabled)];
            _systems = [.. Node.GetAllBelow<Particles>(includeInactive: true)];
        }

        internal void SetEnable(bool enable)
        {
            foreach (var renderer in _renderers)
                renderer.Enabled = enable;
            foreach (var animator in _animators)
                animator.Enabled = enable;
            foreach (var system in _systems)
                if (enable)
                    system.Play();
                else
                    system.Pause();
        }
    }

    /// <param name="ingoreLayer">Objects on it are left alone.</param>
    public void Init(Camera attachCamera, int ingoreLayer)
    {
        _ingoreLayer = ingoreLayer;
        _cullGroup ??= new CullGroup();
        _cullGroup.Camera = attachCamera;
        // Taken off first, so a second Init with another camera doesn't make the handler run twice
        // per event.
        _cullGroup.Changed -= OnCullingGroupEvent;
        _cullGroup.Changed += OnCullingGroupEvent;
        SetEnable(true);
    }

    public void SetEnable(bool isEnable)
    {
        // Removing a handler that isn't there does nothing, so repeated calls leave one
        // subscription at most.
        SceneObjectPool.AllocCallback -= OnSceneObjectAllocate;
        SceneObjectPool.RecycleCallback -= OnSceneObjectReclye;
        if (isEnable)
        {
            // Objects already out of the pool are not picked up here; they are watched from their
            // next allocation.
            SceneObjectPool.AllocCallback += OnSceneObjectAllocate;
            SceneObjectPool.RecycleCallback += OnSceneObjectReclye;
        }
        else
            while (_targets.Count > 0)
                Forget(_targets[^1]);
        Node.SetActive(isEnable);
    }

    public override void Uninitialize()
    {
        // Comes before Dispose, because Forget still takes spheres out of the group.
        SetEnable(false);
        _cullGroup?.Dispose();
    }

    protected override void HookUpdate()
    {
        // Backwards, as Forget puts the last target into the freed slot: that one has had its turn
        // already.
        for (var i = _targets.Count - 1; i >= 0; i--)
            if (_targets[i].IsDestroyed)
                Forget(_targets[i]);
            else
                _cullGroup!.Move(i, _targets[i].Node.Position);
    }

    void OnSceneObjectAllocate(SceneObjectPool pool, Node node)
    {
        if (node.Layer == _ingoreLayer)
            return;
        if (node.Get<BoundingIndex>() is not { } target)
        {
            target = node.Add<BoundingIndex>();
            target.FillCommonAttributes();
        }
        target.SphereIndex = _cullGroup!.Add(node.Position, RADIUS);
        _targets.Add(target);
    }

    void OnSceneObjectReclye(SceneObjectPool pool, Node node)
    {
        if (node.Get<BoundingIndex>() is { SphereIndex: >= 0 } target)
            Forget(target);
    }

    void OnCullingGroupEvent(int index, bool isVisible) => _targets[index].SetEnable(isVisible);

    /// <summary>It is as its template made it when it comes out of its pool again.</summary>
    void Forget(BoundingIndex target)
    {
        // Of A, B, C at 0, 1, 2, forgetting A gives C index 0 and leaves C, B.
        var index = target.SphereIndex;
        _cullGroup!.RemoveBySwap(index);
        _targets[^1].SphereIndex = index;
        _targets[index] = _targets[^1];
        _targets.RemoveAt(_targets.Count - 1);
        // Only after the swap: if the target is itself the last, the lines above have just written
        // its old index back.
        target.SphereIndex = -1;
        if (!target.IsDestroyed)
            target.SetEnable(true);
    }
}
