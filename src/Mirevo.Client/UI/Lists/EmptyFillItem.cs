namespace Mirevo.Client.UI;

/// <summary>Used if a row's template has no component that fills it. The row then looks like its template.</summary>
class EmptyFillItem : Component, IScrollViewFillItem
{
    public void SetFillParam(object? p, int idx) { }

    protected override void HookWake() => Log.Error($"List row '{Node.Name}' has no component that fills it");
}
