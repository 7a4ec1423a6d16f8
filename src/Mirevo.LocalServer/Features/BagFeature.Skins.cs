namespace Mirevo.LocalServer.Features;

/// <summary>Skins of pieces. They come in series, and a piece shows one series.</summary>
sealed partial class BagFeature
{
    void RegisterSkins(Router router)
    {
        router.On<CSReqSetChessSkin, CSRspSetChessSkin>((account, request, _) => UseSkin(account.Save, request.SeriesId));
        router.On<CSReqUnsetChessSkin, CSRspUnsetChessSkin>((account, request, _) =>
        {
            var shown = account.Save.ChessSkins.ChessSkins;
            if (skins.Find(request.SeriesId) is { } series && shown.GetValueOrDefault(series.ChessId) == series.Id)
                shown.Remove(series.ChessId);
            skins.Update(account.Save);
            return RESULT.Success;
        });
        router.On<CSReqMarkChessSkinClicked, CSRspMarkChessSkinClicked>((account, request, response) =>
        {
            foreach (var skin in request.Skins)
                skins.NoteSeen(account.Save, skin);
            response.Skins.Add(request.Skins);
            return RESULT.Success;
        });
        router.On<CSReqConvertDebris, CSRspConvertDebris>((account, request, response) =>
            ToShards(account.Save, request.ChessSkinSerie, response.Debris));
    }

    RESULT UseSkin(LocalSave save, uint id)
    {
        if (skins.Find(id) is not { } series)
            return RESULT.Fail;
        if (!skins.CanWear(save, series))
            return RESULT.NotOwnTheItem;
        save.ChessSkins.ChessSkins[series.ChessId] = series.Id;
        return RESULT.Success;
    }

    /// <summary>All skins of a series go.</summary>
    RESULT ToShards(LocalSave save, uint id, ICollection<Award> shards)
    {
        if (skins.Find(id) is not { } series)
            return RESULT.Fail;
        (uint Id, uint Count)[] worth =
            [(series.Lv1ExchangeType, series.Lv1ExchangeNum), (series.Lv2ExchangeType, series.Lv2ExchangeNum),
                (series.Lv3ExchangeType, series.Lv3ExchangeNum)];
        foreach (var (level, skin) in series.SkinIds.Index())
        {
            var shard = worth[Math.Min(level, worth.Length - 1)];
            var count = save.CountOf(skin);
            if (count == 0 || shard.Id == 0)
                continue;
            save.TryTake([new Consume { Id = skin, Count = count }]);
            save.SeenSkins.Remove(skin);
            shards.Add(new Award { Id = shard.Id, Count = shard.Count * count });
        }
        if (shards.Count == 0)
            return RESULT.NotOwnTheItem;
        save.Give(shards);
        if (save.ChessSkins.ChessSkins.GetValueOrDefault(series.ChessId) == series.Id && !skins.CanWear(save, series))
            save.ChessSkins.ChessSkins.Remove(series.ChessId);
        return RESULT.Success;
    }
}
