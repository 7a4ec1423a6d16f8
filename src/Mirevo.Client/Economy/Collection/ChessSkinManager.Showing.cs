namespace Mirevo.Client.Economy;

/// <summary>What the server knows: series that are shown or lent, and skins that are new.</summary>
public partial class ChessSkinManager
{
    public void ReqSetChessSkin(uint seriesId) => Hall.Ask(new CSReqSetChessSkin { SeriesId = seriesId }, () =>
    {
        if (GetSkinSeriesDataBySeriesId(seriesId) is not { } series)
            return;
        CurSetSeriesChessSkinDict[series.ChessId] = seriesId;
        ChessSkinNotifyDataDlg.Invoke(true, seriesId);
        var worn = SkinSeriesData.Create(series);
        UIPopupTips.Show(Localization.GetText("PicBook_ChessTips_6", worn.Name, worn.MostStars));
    });

    public void ReqUnSetChessSkin(uint seriesId) => Hall.Ask(new CSReqUnsetChessSkin { SeriesId = seriesId }, () =>
    {
        if (GetSkinSeriesDataBySeriesId(seriesId) is { } series)
            CurSetSeriesChessSkinDict.Remove(series.ChessId);
        ChessSkinNotifyDataDlg.Invoke(false, seriesId);
        UIPopupTips.ShowLocalized("PicBook_ChessTips_8");
    });

    /// <summary>The player has looked at a skin.</summary>
    public void ReqMarkChessSkinClick(uint skinID)
    {
        if (skinID != 0)
            Hall.Ask<CSRspMarkChessSkinClicked>(new CSReqMarkChessSkinClicked { Skins = { skinID } }, seen =>
            {
                foreach (var skin in seen.Skins)
                {
                    ChessSkinClickInfo.Remove(skin);
                    ChessSkinClickDataDlg.Invoke(skin);
                }
            }, quiet: true);
    }

    /// <summary>The player has begun to try a series.</summary>
    public void UpdateSeriesExpire(CSRspUseExperienceCard? rsp)
    {
        if (rsp == null)
            return;
        CurSeriesExpireInfo[rsp.TargetId] = rsp.SurviveTime;
        if (!IsShown(rsp.TargetId))
            ReqSetChessSkin(rsp.TargetId);
    }

    bool IsShown(uint series) => CurSetSeriesChessSkinDict.Values.Contains(series);

    [CsTcpMsgCallback(CSMsgID.NtfShowChessSkin)]
    void CSNtfShowChessSkin(CSNtfShowChessSkin shown)
    {
        (CurSetSeriesChessSkinDict, CurSeriesExpireInfo, ChessSkinClickInfo) =
            (shown.ChessSkins, shown.ExpireInfo, shown.ChessSkinClickInfo);
    }

    void EndTrials()
    {
        if (CurSeriesExpireInfo.Count == 0)
            return;
        var now = Util.GetSvrUtcTime();
        foreach (var (id, end) in CurSeriesExpireInfo)
            if (end < now)
            {
                CurSeriesExpireInfo.Remove(id);
                if (IsShown(id) && GetSkinSeriesDataBySeriesId(id) is { } series)
                    Replace(series);
                return; // the others with the next check
            }
    }

    /// <summary>By itself if the player has bought some of it meanwhile, else by a whole series, else by another that is lent.</summary>
    void Replace(ChessSkinSeriesData ended)
    {
        var bag = BagDataMgr.Instance;
        var others = GetChessSkinByChessId(ended.ChessId);
        var next = ended.SkinIds.Any(bag.IsOwnedForGood) ? ended
            : others.FirstOrDefault(series => series.SkinIds.All(bag.IsOwnedForGood))
            ?? others.FirstOrDefault(series => CurSeriesExpireInfo.ContainsKey(series.Id));
        if (next != null)
            ReqSetChessSkin(next.Id);
        else
            ReqUnSetChessSkin(ended.Id);
    }
}
