using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Mirevo.Client.App;

/// <summary>Texts from the server, in all languages. They replace packaged ones.</summary>
[AutoCreateSingleton]
public class ServerLocalizationManager : Singleton<ServerLocalizationManager>, ILocalizationExt
{
    public const string LanguageKey = Localization.LanguageKey;

    const int MostBatches = 10;

    readonly Dictionary<string, PbNetResHolder<LanguageData>> _keyDict = [];
    int _reqContentCnt;

    public override void Initialize()
    {
        Localization.RegisterExtLocalization(this);
        AtEnd(() => Localization.UnregisterExtLocalization(this));
        Hear(HallConnector.Instance.Network);
    }

    public bool GetText(string language, string key, [NotNullWhen(true)] out string? text)
    {
        text = null;
        if (_keyDict.GetValueOrDefault(key)?.Data is { } row && GetLanguageIdx(language) is >= 0 and var column
            && column < row.Languages.Count)
            text = row.Languages[column];
        return text != null;
    }

    /// <returns>−1 for a language without a column.</returns>
    public int GetLanguageIdx(string languageName) => _keyDict.GetValueOrDefault(LanguageKey)?.Data?.Languages.IndexOf(languageName) ?? -1;

    public string GetFileNameByKey(string key) => Convert.ToBase64String(Encoding.UTF8.GetBytes(key));

    /// <summary>Estimated seconds until the missing texts have arrived.</summary>
    public float GetEstimateUpdateTime() => Math.Min(1.5f, .2f * _keyDict.Values.Count(holder => holder.NeedUpdate));

    /// <param name="md5List">MD5 of each row on the server.</param>
    public void UpdateMd5List(IDictionary<string, string> md5List)
    {
        _reqContentCnt = 0;
        foreach (var gone in _keyDict.Keys.Where(key => !md5List.ContainsKey(key)).ToList())
            _keyDict.Remove(gone);
        foreach (var (key, md5) in md5List)
        {
            if (!_keyDict.TryGetValue(key, out var holder))
                _keyDict[key] = holder = new PbNetResHolder<LanguageData>(GetFileNameByKey(key), crypt: true);
            holder.SetMd5(md5);
        }
        Localization.NotifyDataChange();
        ReqGetLanguageDataIfNeeded(.01f);
    }

    /// <summary>Requests some of the missing rows, at most ten times per list.</summary>
    public bool ReqGetLanguageDataIfNeeded(float delay)
    {
        if (_reqContentCnt >= MostBatches)
            return false;
        var size = Math.Max(2, _keyDict.Count / 5 + 1);
        var keys = _keyDict.Where(entry => entry.Value.NeedUpdate).Select(entry => entry.Key).Take(size).ToList();
        if (keys.Count == 0)
            return false;
        _reqContentCnt++;
        if (delay > 0)
            Scheduler.Instance.AddSingleTask(() => ReqGetLanguageDataImpl(keys), delay);
        else
            ReqGetLanguageDataImpl(keys);
        return false;
    }

    public void ReqGetLanguageDataImpl(List<string>? keys)
    {
        if (keys is { Count: > 0 })
            HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqGetLanguageData, new CSReqGetLanguageData { Kyes = { keys } }));
    }

    [CsTcpMsgCallback(CSMsgID.RspGetLanguageData)]
    public void RspGetLanguageData(CSTcpMsg? msg)
    {
        if (msg?.Rsp.GetLanguageData is not { } reply)
            return;
        foreach (var (key, row) in reply.Datas)
            _keyDict.GetValueOrDefault(key)?.SetData(row);
        if (reply.Datas.Count > 0)
            ReqGetLanguageDataIfNeeded(.05f);
        Localization.NotifyDataChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfLanguageMd5List)]
    public void NtfLangeuageMd5List(CSTcpMsg? msg)
    {
        if (msg?.Ntf.LanguageMd5List is { } list)
            UpdateMd5List(list.List);
    }
}
