namespace Mirevo.Client.Render;

/// <summary>For flat scenes seen from above: what stands lower in the picture is drawn over what stands higher.</summary>
public class RenderLayerSortor : Component
{
    /// <summary>Of two at the same height the one further right comes first.</summary>
    const float SideShare = -.001f;

    static readonly List<RenderLayerSortor> _items = [];

    /// <summary>Empty for all below this node.</summary>
    public Renderer[] Renderers = [];

    float SortParam => Node.Position.X * SideShare - Node.Position.Y;

    protected override void HookWake()
    {
        if (Renderers.Length == 0)
            Renderers = [.. Node.GetAllBelow<Renderer>()];
    }

    protected override void HookEnable()
    {
        _items.Add(this);
        if (_items.Count == 1)
            Scheduler.Instance.AddLoopTask(UpdateAllItems, -1, 0, 0);
    }

    protected override void HookDisable()
    {
        _items.Remove(this);
        if (_items.Count == 0)
            Scheduler.Instance.RemoveTask(UpdateAllItems);
    }

    /// <summary>Few change places from one frame to the next, so they only move past their neighbours.</summary>
    static void UpdateAllItems()
    {
        for (var i = 1; i < _items.Count; i++)
            for (var at = i; at > 0 && _items[at - 1].SortParam > _items[at].SortParam; at--)
                (_items[at - 1], _items[at]) = (_items[at], _items[at - 1]);
        for (var i = 0; i < _items.Count; i++)
            foreach (var renderer in _items[i].Renderers)
                if (renderer is { IsDestroyed: false })
                    renderer.SortOrder = i;
    }
}
