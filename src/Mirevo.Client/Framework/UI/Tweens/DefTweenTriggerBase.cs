namespace Mirevo.Client.Framework;

/// <summary>Base of components that play animations in response to events of their node.</summary>
public abstract class DefTweenTriggerBase : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    public abstract void OnTriggerAT(eDefTweenState state);

    /// <param name="state">Name of a state, mostly one that only code knows.</param>
    /// <param name="callback">Called once when all has arrived, but not when nothing answers.</param>
    /// <returns>Whether anything answers.</returns>
    public abstract bool OnTriggerMT(string state, Action? callback);

    public void OnPointerEnter(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseHover);

    public void OnPointerExit(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseExit);

    public void OnPointerDown(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MousePressed);

    public void OnPointerUp(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseUp);

    protected override void HookWake() => OnTriggerAT(eDefTweenState.OnWake);

    protected override void HookEnable() => OnTriggerAT(eDefTweenState.OnEnable);

    protected override void HookStart() => OnTriggerAT(eDefTweenState.OnStart);
}
