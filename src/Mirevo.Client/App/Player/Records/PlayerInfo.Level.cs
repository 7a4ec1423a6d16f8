namespace Mirevo.Client.App;

public partial class PlayerInfo
{
    /// <summary>Level at the login. Only levels above it are reported as new.</summary>
    public uint loginLevel = 1;

    uint _level = 1;
    LevelData? _lvData;

    /// <summary>Account level, from 1.</summary>
    public uint Level
    {
        get => _level;
        set
        {
            if (value == _level)
                return;
            if (value > loginLevel && value > _level && IsOwn)
                SelfPlayerInfo.NotifyLevelChange(value);
            _level = Math.Max(1, value);
            if (value != 0)
                PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.LevelUp, $"{value}");
            _lvData = CfgDataMgr.Instance.GetAccountLevelData(_level);
        }
    }

    /// <summary>Exp earned since the current level was reached.</summary>
    public uint CurExp { get; set; }

    public LevelData? LvData => _lvData ??= CfgDataMgr.Instance.GetAccountLevelData(_level);

    public bool IsMaxLv => _level >= CfgDataMgr.Instance.MaxAccountLv;
}
