/*
 * Runs the mall's front page as an animated state, from preload to fade-out. Leaving hides that
 * page for reuse, but destroys the department page and offers memory for unloading.
 */
namespace Mirevo.Client.Economy;

public class HallMallState : AnimatedHallState<HallMallState, UIHallMall>
{
    protected override string[] FadeIn { get; } = ["FadeInRotate", "FadeInMove"];

    protected override string[] FadeOut { get; } = ["FadeOutRotate", "FadeOutMove"];

    public override void OnEnterState(object? arg) => UIHallMall.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallMallGeneral.DestroyInstance();
        UIHallMall.IsVisable = false;
        // MallQuestion closes on this event, so an open purchase question doesn't outlive the
        // page.
        MallPurchase.Ended.Invoke();
        MemoryControlSystem.Instance.TryUnloadIfNeeded();
    }

    public override void Preprocess() => UIHallMall.PreLoadRes();

    public override void EnterProcessTrigger()
    {
        UIHallMall.SetFadeInAnimationState(first: false);
        base.EnterProcessTrigger();
    }
}
