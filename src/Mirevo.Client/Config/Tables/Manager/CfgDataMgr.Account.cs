namespace Mirevo.Client.Config;

/// <summary>Account levels, task conditions and tables with a single record.</summary>
public partial class CfgDataMgr
{
    static readonly Dictionary<uint, LevelData> _lvDatasDic = [];
    static readonly Dictionary<int, CondParaphraseData> _condParamDic = [];

    /// <summary>The highest level in any table so far. A shorter table from the server doesn't lower it.</summary>
    static uint _maxLv = 1;

    static Dictionary<string, int>? _phoneRenderLevels;

    /// <summary>Settings shared by many features.</summary>
    public CommonInfo? CommonCfgInfo => _commonCfgInfo.Data;

    /// <summary>Credits of the game.</summary>
    public StaffInfo? StaffInfo => _staffInfo.Data;

    /// <summary>Render level by the name of the device.</summary>
    public Dictionary<string, int> PhoneRenderLevels
    {
        get
        {
            if (_phoneRenderLevels == null)
                _InitPhoneRenderLevelInfos();
            return _phoneRenderLevels!;
        }
    }

    public uint MaxAccountLv
    {
        get
        {
            if (_lvDatasDic.Count == 0)
                _InitAccountLevelData();
            return _maxLv;
        }
    }

    public static void _InitPhoneRenderLevelInfos()
    {
        var levels = new Dictionary<string, int>();
        foreach (var row in _phoneRenderLevelHolder.Datas)
            levels.TryAdd(row.DeviceName, (int)row.Level);
        _phoneRenderLevels = levels;
    }

    public static void _InitAccountLevelData()
    {
        _lvDatasDic.FillLast(_accountLvDatas.Datas, row => row.Level);
        foreach (var level in _lvDatasDic.Keys)
            _maxLv = Math.Max(_maxLv, level);
    }

    static void _ClearAccountLevelData() => _lvDatasDic.Clear();

    /// <summary>For higher levels, returns the last row.</summary>
    public LevelData? GetAccountLevelData(uint lv)
    {
        if (_lvDatasDic.Count == 0)
            _InitAccountLevelData();
        return _lvDatasDic.GetValueOrDefault(lv) ?? _lvDatasDic.GetValueOrDefault(_maxLv);
    }

    /// <summary>Calculates level and exp before a gain from those after it.</summary>
    public void GetAccountStartData(uint endLv, uint endExp, uint chgExp, out uint startLv, out uint startExp)
    {
        (startLv, startExp) = (endLv, endExp);
        if ((int)endLv < 1)
            return;
        var missing = (long)chgExp - endExp;
        while (missing >= 1)
        {
            if (startLv < 2 || GetAccountLevelData(startLv - 1) is not { } level)
            {
                (startLv, startExp) = (1, 0);
                return;
            }
            startLv--;
            missing -= level.NeedExp;
        }
        startExp = (uint)-missing;
    }

    public static void _InitCondParamPhraseDatas() => _condParamDic.FillLast(_condParamPhrase.Datas, row => row.Cond);

    static void _ClearCondParamPhraseDatas() => _condParamDic.Clear();

    /// <summary>How the parameters of a condition are shown.</summary>
    public CondParaphraseData? GetCondTypeParaphrase(int condType)
    {
        if (_condParamDic.Count == 0)
            _InitCondParamPhraseDatas();
        return _condParamDic.GetValueOrDefault(condType);
    }

    public CondParaphraseData? GetCondTypeParaphrase(CONDTYPE condType) => GetCondTypeParaphrase((int)condType);
}
