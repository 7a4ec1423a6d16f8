namespace Mirevo.Client.Economy;

/// <summary>A random chest.</summary>
public class GoodsDataBox : GoodsData
{
    /// <summary>What it may hold.</summary>
    [Pending]
    public virtual IReadOnlyList<GoodsData?>? AwardDatas(bool isrepeat) => null;
}
