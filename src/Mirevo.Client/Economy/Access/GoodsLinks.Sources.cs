namespace Mirevo.Client.Economy;

public static partial class GoodsLinks
{
    static readonly Dictionary<uint, List<SkipAccessData>> _sourcesOf = [];

    extension(FunctionSkip)
    {
        /// <summary>Sources of each item.</summary>
        public static Dictionary<uint, List<SkipAccessData>> DicSkipData => _sourcesOf;

        /// <summary>Registers a window as a source of an item. For a random chest, also registers its possible contents.</summary>
        /// <param name="SkipAttach">Page of the window.</param>
        /// <param name="tmpStr">Text key of the activity where players get it.</param>
        public static void FunSkipData(GoodsData? goods, string skipName, uint SkipAttach, string? tmpStr = "")
        {
            if (!CanJump(goods) || !TryAdd(goods, null, skipName, SkipAttach, tmpStr) || goods is not GoodsDataBox box)
                return;
            foreach (var content in box.AwardDatas(isrepeat: true) ?? [])
                if (CanJump(content))
                    TryAdd(content, box, skipName, SkipAttach, tmpStr);
        }

        public static void FunSkipData(Award award, string skipName, uint SkipAttach, string? tmpStr) =>
            FunctionSkip.FunSkipData(GoodsData.Create(award.Id, 0), skipName, SkipAttach, tmpStr);

        public static void FunSkipData(uint goodsId, string skipName, uint skipAttach) =>
            FunctionSkip.FunSkipData(GoodsData.Create(goodsId, 0), skipName, skipAttach);

        public static void RemoveSkipData(GoodsData? goods, string skipName, uint SkipAttach)
        {
            if (goods == null)
                return;
            if (_sourcesOf.TryGetValue(goods.ID, out var sources))
                sources.RemoveAll(source => source.IdCard == IdCard(goods, skipName, SkipAttach));
            if (goods is GoodsDataBox) // what it may hold
                foreach (var each in _sourcesOf.Values)
                    each.RemoveAll(source =>
                        source.BoxData?.ID == goods.ID && source.SkipMainName == skipName && source.AttachType == SkipAttach);
        }

        public static void RemoveSkipData(Award award, string skipName, uint SkipAttach) =>
            FunctionSkip.RemoveSkipData(GoodsData.Create(award.Id, 0), skipName, SkipAttach);

        /// <summary>Removes a window for all items and pages.</summary>
        public static void RemoveSkipData(string skipName, uint skipAttach)
        {
            foreach (var sources in _sourcesOf.Values)
                sources.RemoveAll(source => source.SkipMainName == skipName);
        }
    }

    static bool CanJump([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] GoodsData? goods) => goods is { BaseData.JumpSwitch: true };

    static string IdCard(GoodsData goods, string window, uint page) => $"{goods.ID}{window}{page}";

    static bool TryAdd(GoodsData goods, GoodsData? box, string window, uint page, string? note)
    {
        if (!_sourcesOf.TryGetValue(goods.ID, out var sources))
            _sourcesOf[goods.ID] = sources = [];
        var idCard = IdCard(goods, window, page);
        if (sources.Exists(source => source.IdCard == idCard))
            return false;
        sources.Add(SkipAccessData.Creat(goods, box, window, idCard, page, note));
        return true;
    }
}
