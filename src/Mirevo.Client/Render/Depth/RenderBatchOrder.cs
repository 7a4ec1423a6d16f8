using System.Runtime.CompilerServices;

namespace Mirevo.Client.Render;

/// <summary>Lets renderers with the same material be drawn one after the other, by giving each material a sort order of its own.</summary>
public class RenderBatchOrder : Component
{
    /// <summary>Materials that one group has room for.</summary>
    const int OrderStep = 1000;

    const string Batches = "Batch", Front = "BatchFront", Back = "BatchBack";

    static readonly Dictionary<(string Layer, int Group), DynamicOrderInfo> _dynOrderDict = [];

    /// <summary>Groups are drawn in the order of their numbers.</summary>
    public int BaseOrder;

    sealed class DynamicOrderInfo(int firstOrder)
    {
        readonly ConditionalWeakTable<Material, object> _matOrders = [];
        int _next = firstOrder;

        public int For(Material material) => (int)_matOrders.GetValue(material, _ => _next++);
    }

    public void ApplyOrder()
    {
        if (Get<Renderer>() is { SharedMaterial: { } material } renderer)
            renderer.SortOrder = GetOrder(material, renderer.SortLayer, BaseOrder);
    }

    public static int GetOrder(Material material, string layerName, int baseOrder)
    {
        if (!_dynOrderDict.TryGetValue((layerName, baseOrder), out var group))
            _dynOrderDict[(layerName, baseOrder)] = group = new DynamicOrderInfo(baseOrder * OrderStep + 1);
        return group.For(material);
    }

    protected override void HookWake()
    {
        if (Get<Renderer>() is { } renderer && !renderer.SortLayer.StartsWith(Batches, StringComparison.Ordinal))
            renderer.SortLayer = IsInFront(renderer) ? Front : Back;
        ApplyOrder();
    }

    static bool IsInFront(Renderer renderer)
    {
        var (rank, usual) = (SortLayers.RankOf(renderer.SortLayer), SortLayers.RankOf(SortLayers.Default));
        return rank > usual || rank == usual && renderer.SortOrder >= 0;
    }
}
