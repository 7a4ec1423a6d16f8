namespace Mirevo.Client.Economy;

public class HallInventoryState : AnimatedHallState<HallInventoryState, UIHallInventory>
{
    protected override string[] FadeIn { get; } = ["FadeIn"];

    protected override string[] FadeOut { get; } = ["FadeOut"];

    public override void OnEnterState(object? arg) => UIHallInventory.ShowUI(arg);

    public override void OnLeaveState() => UIHallInventory.DestroyInstance();

    public override void Preprocess() => UIHallInventory.PreLoadRes();
}
