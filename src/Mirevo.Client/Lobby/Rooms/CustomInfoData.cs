namespace Mirevo.Client.Lobby;

/// <summary>A custom room: its rules, who sits where, and what the players have staked.</summary>
public partial class CustomInfoData
{
    /// <summary>Null without a room.</summary>
    public TeamOPSetting? SettingData { get; private set; }

    /// <summary>Null in rooms without stakes.</summary>
    public CSDTBetData? BetData { get; private set; }

    public PVPMODE CustomSubMode { get; private set; }

    /// <summary>0 unless the mode is melee.</summary>
    public uint CustomMeleeRule { get; private set; }

    /// <summary>Mode and rule in one number, as they are sent.</summary>
    public uint CustomSubModeUint
    {
        get => CustomSubMode == PVPMODE.Melee ? CustomMeleeRule : (uint)CustomSubMode;
        set => (CustomSubMode, CustomMeleeRule) = value < BattleCreateInfo.FirstMeleeRule ? ((PVPMODE)value, 0) : (PVPMODE.Melee, value);
    }

    public bool WorkshopIsValid => WorkshopUtility.CheckTeamOPSettingIsWorkshop(SettingData);

    public void SetCustomMode(uint mode) => CustomSubModeUint = mode;

    /// <summary>Keeps the record itself.</summary>
    public void UpdateRoomSetting(TeamOPSetting setting) => SettingData = setting;

    public void ClearData()
    {
        CustomSubModeUint = 0;
        RoomPlayerDict.Clear();
        RoomPlayerList.Clear();
        RoomRefereeList.Clear();
        RoomObserverList.Clear();
        RoomPlayerGroupDict.Clear();
        (SettingData, BetData) = (null, null);
    }

    public void InitBetFromPlayerData(CSDTBetData? data) => BetData = data?.Clone() ?? BetData;

    public int GetPlayerPutRewardByUserId(string userId) => BetData?.BetFromPlayers.GetValueOrDefault(userId) ?? 0;

    public int GetPlayerPutAllReward() => BetData == null ? 0 : BetData.BetFromAuthor + BetData.BetFromPlayers.Values.Sum();

    public void SetPlayerPutRewardNum(string userId, int num)
    {
        if (BetData != null)
            BetData.BetFromPlayers[userId] = num;
    }

    public void RemovePlayerPutData(string userId) => BetData?.BetFromPlayers.Remove(userId);

    /// <summary>The match begins with these stakes, so the next one starts without any.</summary>
    public void ClearBets()
    {
        if (BetData == null)
            return;
        BetData.BetFromAuthor = 0;
        BetData.BetFromPlayers.Clear();
    }
}
