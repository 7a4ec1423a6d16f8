namespace Mirevo.Client.Render;

/// <summary>Hides its object some time after it was shown.</summary>
public class AutoHide : Component
{
    /// <summary>Seconds.</summary>
    public float HideDelay = 1;

    public void WaitHide()
    {
        CancelCalls(DoHide);
        CallLater(DoHide, HideDelay);
    }

    public void DoHide() => Node.SetActive(false);

    protected override void HookEnable() => WaitHide();

    protected override void HookDisable() => CancelCalls(DoHide);
}
