namespace Mirevo.Client.Economy;

/// <summary>What the avatar wears, and what it could wear.</summary>
public partial class GoodsDataChessPlayer
{
    List<ITEMTYPE>? _decTypes;
    List<string>? _showModelRes;
    Dictionary<ITEMTYPE, List<GoodsData>>? _belongDic;

    /// <summary>The kinds of things that it can wear. Not every avatar has clothes, a tool or something to ride on.</summary>
    public List<ITEMTYPE> GetDecorateTypes => _decTypes ??=
        [.. Slots.Select(slot => slot.Type), ITEMTYPE.ChessCombineEffect, ITEMTYPE.ChessEffects, ITEMTYPE.StreakWinTooltip];

    /// <summary>The models of clothes, tool and ride; null if it has none.</summary>
    public List<string>? GetDecorateModelRes => Slots.Any() ? _showModelRes ??= [.. Slots.Select(Worn)] : null;

    public List<string> GetDecorateDefaultModelRes => [.. Slots.Select(slot => slot.Model)];

    IEnumerable<(ITEMTYPE Type, string Model)> Slots => _relData == null ? [] : new (ITEMTYPE Type, string Model)[]
    {
        (ITEMTYPE.ChessPlayerWear, _relData.Costume), (ITEMTYPE.ChessPlayerWeapon, _relData.Weapon),
        (ITEMTYPE.ChessPlayerRide, _relData.Mount),
    }.Where(slot => slot.Model != "");

    /// <summary>Like <see cref="GetDecorateModelRes"/>, with something else tried on.</summary>
    public List<string> GetDecorateModelResExc(ITEMTYPE excTp, string modelRes) =>
        [.. Slots.Select(slot => slot.Type == excTp ? modelRes : Worn(slot))];

    /// <summary>What it can wear, owned or not; null for nothing.</summary>
    public List<GoodsData>? GetBelongGoods(ITEMTYPE tp)
    {
        _belongDic ??= GetDecorateTypes.ToDictionary(type => type,
            type => CfgDataMgr.Instance.GetBelongItemsByOwnId(type, ID).ConvertAll(row => Create(row, 0)!)
                .FindAll(goods => goods.IsNowChannel));
        return _belongDic.TryGetValue(tp, out var fitting) && fitting.Count > 0 ? fitting : null;
    }

    /// <summary>What the bag shows for one kind: what the player has, and what everybody may see. Null for nothing.</summary>
    public List<GoodsData>? GetCanShowInBag(ITEMTYPE tp)
    {
        var shown = new List<GoodsData>();
        foreach (var goods in GetBelongGoods(tp) ?? [])
        {
            goods.Count = BagDataMgr.Instance.GetGoodsData(goods.ID, goods.InstanceId) is { IsValid: true } owned ? owned.Count : 0;
            if (goods.Count > 0 || goods.BaseData is { BackpackDisplay: true })
                shown.Add(goods);
        }
        return shown.Count > 0 ? shown : null;
    }

    public bool GetDecorateRedPointState(ITEMTYPE tp) => GetCanShowInBag(tp)?.Exists(goods => goods.IsNewGet) == true;

    string Worn((ITEMTYPE Type, string Model) slot) =>
        GetUsingGoods(slot.Type) is { } worn && GetGoodsData(worn.Id, ITEMTYPE.Null) is { } goods ? goods.ModelRes : slot.Model;
}
