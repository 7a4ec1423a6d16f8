using Google.Protobuf.Collections;

namespace Mirevo.Client.App;

public partial class ServerDataConfigMgr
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
        if (msg?.Rsp.GDCommonBin is not { } list)
            return;
        if (msg.Rsp.ErrCode != RESULT.Success)
        {
            UIPopupTips.Show("Server Config Error!!!");
            return;
        }
        _changedCfgNames.Clear();
        _UpdateConfigInfos(list.Bins);
        TagNeedUpdateCheck = false;
        TagAllConfigUpdated = false;
        _latestVersion = list.PvpResourceVersion;
        _cfgNeedUpdateCount = _cfgDataList.Count(data => data.IsNeedUpdate() && CheckNeedUpdateTableCfg(data, writeEmpty: false));
        (_getConfigStartTime, _nextRequestTime) = (Time.Real, 0);
    }

    [CsTcpMsgCallback(CSMsgID.RspGdcommonbinData)]
    public void RspGetTableConfigData(CSTcpMsg? msg)
    {
        if (msg?.Rsp.GDBinData is { } reply)
            _downloadedCount += Take(reply.Bins);
    }

    /// <summary>Files that were added to or removed from the list also count as changed.</summary>
    void _UpdateConfigInfos(RepeatedField<CSDTGDCommonBin> records)
    {
        var old = _cfgDataList;
        var isFirst = old.Count == 0;
        _cfgDataList = new List<TableConfigData>(records.Count);
        foreach (var record in records)
        {
            if (!SafePath.TryJoin(ResUtility.LocalizedDataPath, record.Name, out _))
            {
                Log.Error($"Ignored the server's table '{record.Name}': it isn't a valid file name.");
                continue;
            }
            var md5 = record.Md5Sum.ToLowerInvariant();
            var data = old.Find(known => known.FileName == record.Name);
            if (data == null)
            {
                data = new TableConfigData(record.Name, md5, record.ConfTyp);
                if (!isFirst)
                    _changedCfgNames.Add(record.Name);
            }
            old.Remove(data);
            (data.SvrMd5, data.Requests) = (md5, 0);
            _cfgDataList.Add(data);
        }
        foreach (var gone in old)
            _changedCfgNames.Add(gone.FileName);
    }

    /// <returns>Number of changed files.</returns>
    int Take(RepeatedField<CSDTGDCommonBin> records) =>
        records.Count(record => GetTableConfigData(record.Name, record.ConfTyp)?.UpdateContent(record) == true);

    /// <summary>The server may have newer texts of the chosen language.</summary>
    void _OnLanguageChanged(string language) =>
        ReqGetTableConfigData(Utility.ReplaceSuffix(language, ResUtility.DataSuffix), GDBinType.EngineLocFile, msg =>
        {
            if (msg?.Rsp is { ErrCode: RESULT.Success, GDBinData: { } reply } && Take(reply.Bins) > 0)
                Localization.ReloadLanguage();
        });
}
