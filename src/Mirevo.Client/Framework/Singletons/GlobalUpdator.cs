namespace Mirevo.Client.Framework;

/// <summary>Provides updates and routines for classes that aren't components.</summary>
[AutoCreateSingleton]
[Order(int.MinValue)]
public sealed class GlobalUpdator : ComponentSingleton<GlobalUpdator>
{
    /// <summary>Called once per frame, before all components are updated.</summary>
    public readonly Signal UpdateCallback = new();

    /// <summary>These three are called after the late updates of all components, in this order.</summary>
    public readonly Signal LateFrameCallback = new(), LateFrameCallback1 = new(), LateFrameCallback2 = new();

    public override void Initialize() => Node.Add<LateCaller>();

    protected override void HookUpdate() => UpdateCallback.Invoke();

    void CallLate()
    {
        LateFrameCallback.Invoke();
        LateFrameCallback1.Invoke();
        LateFrameCallback2.Invoke();
    }

    /// <summary>A separate component, because the updater runs first in a frame but its late callbacks last.</summary>
    [Order(int.MaxValue)]
    sealed class LateCaller : Component
    {
        protected override void HookLateUpdate() => Instance.CallLate();
    }
}
