namespace Mirevo.Client.App;

public partial class PlayerInfo
{
    /// <summary>At the login: what is above it was won since.</summary>
    public uint loginLevel = 1;

    uint _level = 1;
    LevelData? _lvData;

    /// <summary>Of the account, from 1.</summary>
    public uint Level
    {
        get => _level;
        set
        {
            if (value == _level)
                return;
            if (value > loginLevel && value > _level && IsOwn)
                TellNewLevel(value);
            _level = Math.Max(1, value);
            if (value != 0)
                PlatformBridge.Instance.FirebaseLogEvent("level_up", $"{value}");
            _lvData = CfgDataMgr.Instance.GetAccountLevelData(_level);
        }
    }

    /// <summary>Inside the level.</summary>
    public uint CurExp { get; set; }

    public LevelData? LvData => _lvData ??= CfgDataMgr.Instance.GetAccountLevelData(_level);

    public bool IsMaxLv => _level >= CfgDataMgr.Instance.MaxAccountLv;

    /// <summary>A player who leaves the level at which ranked games opened is led there, unless a team has chosen otherwise.</summary>
    void TellNewLevel(uint level)
    {
        SelfPlayerInfo.NotifyLevelChange(level);
        if (!TeamManager.Instance.IsValid && ModeMgr.Instance.CheckModeLvUnlock(PVPMODE.MirevoRank, out var unlockLevel) && _level == unlockLevel)
            ModeMgr.Instance.SetCurrentMode(PVPMODE.MirevoRank);
    }
}
