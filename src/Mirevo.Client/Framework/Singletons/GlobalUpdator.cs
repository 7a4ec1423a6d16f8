namespace Mirevo.Client.Framework;

/// <summary>The main loop for services that are no components. It also carries their routines.</summary>
[AutoCreateSingleton]
[Order(int.MinValue)]
public sealed class GlobalUpdator : ComponentSingleton<GlobalUpdator>
{
    /// <summary>Once a frame, before the updates of all components.</summary>
    [NotAuthored] public Action? UpdateCallback;

    /// <summary>The three late lists follow the late updates of all components, in this order.</summary>
    [NotAuthored] public Action? LateFrameCallback;
    [NotAuthored] public Action? LateFrameCallback1;
    [NotAuthored] public Action? LateFrameCallback2;

    public override void Initialize() => Node.Add<LateCaller>();

    protected override void HookUpdate() => UpdateCallback?.Invoke();

    void CallLate()
    {
        LateFrameCallback?.Invoke();
        LateFrameCallback1?.Invoke();
        LateFrameCallback2?.Invoke();
    }

    /// <summary>The updater comes first in a frame, its late lists last: that takes two components.</summary>
    [Order(int.MaxValue)]
    sealed class LateCaller : Component
    {
        protected override void HookLateUpdate() => Instance.CallLate();
    }
}
