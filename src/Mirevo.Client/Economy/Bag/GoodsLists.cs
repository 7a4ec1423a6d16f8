using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Economy;

public static class GoodsLists
{
    extension(Util)
    {
        /// <inheritdoc cref="Util.AwardMerge"/>
        [return: NotNullIfNotNull(nameof(datas))]
        public static IList<GoodsData>? GoodsDataMerge(IList<GoodsData>? datas) =>
            Util.Merge(datas, static goods => (goods.ID, goods.InstanceId), static (kept, other) => kept.Count += other.Count);
    }
}
