namespace Mirevo.Client.Framework;

/// <summary>Stands in for the code that a row's template lacks: the row is seen as it was drawn.</summary>
class EmptyFillItem : Component, IScrollViewFillItem
{
    public void SetFillParam(object? p, int idx) { }

    protected override void HookWake() => Log.Error($"List row '{Node.Name}' has no component that fills it");
}
