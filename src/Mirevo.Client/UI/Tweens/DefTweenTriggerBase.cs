namespace Mirevo.Client.UI;

/// <summary>Base of components that play animations in response to events of their node.</summary>
public abstract class DefTweenTriggerBase : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    public abstract void OnTriggerAT(eDefTweenState state);

    /// <param name="state">Name of a state, usually one defined by code.</param>
    /// <param name="callback">Called once when everything has finished. Not called if there is nothing to play.</param>
    /// <returns>Whether there is anything to play.</returns>
    public abstract bool OnTriggerMT(string state, Action? callback);

    public void OnPointerEnter(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseHover);

    public void OnPointerExit(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseExit);

    public void OnPointerDown(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MousePressed);

    public void OnPointerUp(PointerEvent pointer) => OnTriggerAT(eDefTweenState.MouseUp);

    protected override void HookWake() => OnTriggerAT(eDefTweenState.OnWake);

    protected override void HookEnable() => OnTriggerAT(eDefTweenState.OnEnable);

    protected override void HookStart() => OnTriggerAT(eDefTweenState.OnStart);
}
