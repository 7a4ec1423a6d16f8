namespace Mirevo.Client.App;

public partial class TableUpdate
{
    /// <summary>Requests the complete list.</summary>
    public void ReqGetTableConfigInfo(List<string>? fileNames, CSTcpMsg.Callback? callback)
    {
        _downloadedCount = 0;
        HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqGdcommonBin, new CSReqGDCommonBin()), canRepeat: true);
    }

    public void ReqGetTableConfigData(string fileName, GDBinType confType, CSTcpMsg.Callback? callback) =>
        HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqGdcommonbinData,
            new CSReqGDCommonBinData { FileNames = fileName, BinTyp = confType }), callback, canRepeat: true);

    [CsTcpMsgCallback(CSMsgID.RspGdcommonBin)]
    public void RspGetTableConfigInfo(CSTcpMsg? msg)
    {
        if (msg?.Rsp.GDCommonBin is not { } list || !TagNeedUpdateCheck) // it was asked for twice
            return;
        if (msg.Rsp.ErrCode != RESULT.Success)
        {
            UIPopupTips.Show("Server Config Error!!!");
            return;
        }
        Store.SetFiles(list.Bins);
        TagNeedUpdateCheck = false;
        TagAllConfigUpdated = false;
        _latestVersion = list.PvpResourceVersion;
        _cfgNeedUpdateCount = Store.Files.Count(data => data.IsNeedUpdate() && CheckNeedUpdateTableCfg(data, writeEmpty: false));
        (_getConfigStartTime, _nextRequestTime) = (Time.Real, 0);
    }

    [CsTcpMsgCallback(CSMsgID.RspGdcommonbinData)]
    public void RspGetTableConfigData(CSTcpMsg? msg)
    {
        if (msg?.Rsp.GDBinData is { } reply)
            _downloadedCount += Store.Take(reply.Bins);
    }

    /// <summary>The server may have newer texts of the chosen language.</summary>
    void _OnLanguageChanged(string language) =>
        ReqGetTableConfigData(Utility.ReplaceSuffix(language, ResUtility.DataSuffix), GDBinType.EngineLocFile, msg =>
        {
            if (msg?.Rsp is { ErrCode: RESULT.Success, GDBinData: { } reply } && Store.Take(reply.Bins) > 0)
                Localization.ReloadLanguage();
        });
}
