namespace Mirevo.Client.Economy;

/// <summary>A random chest.</summary>
public class GoodsDataBox : GoodsData
{
    /// <summary>Possible contents.</summary>
    [Pending]
    public virtual IReadOnlyList<GoodsData?>? AwardDatas(bool isrepeat) => null;
}
