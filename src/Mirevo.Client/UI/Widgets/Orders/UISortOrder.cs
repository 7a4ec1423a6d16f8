namespace Mirevo.Client.UI;

/// <summary>Gives all effects and models below this node the same order among the canvases.</summary>
public class UISortOrder : Component
{
    public int order = 10;

    /// <summary>The order that was applied last.</summary>
    public int nowOrder { get; private set; }

    public void SetOrder(int order)
    {
        this.order = order;
        UpdateOrder();
    }

    /// <summary>Also applies to objects that were added later.</summary>
    public void UpdateOrder()
    {
        foreach (var renderer in Node.GetAllBelow<Renderer>())
            renderer.SortOrder = order;
        foreach (var effect in Node.GetAllBelow<Particles>())
            effect.SortOrder = order;
        nowOrder = order;
    }

    protected override void HookStart() => UpdateOrder();
}
