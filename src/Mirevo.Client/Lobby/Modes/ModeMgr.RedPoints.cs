namespace Mirevo.Client.Lobby;

/// <summary>Red points at modes that the player hasn't chosen yet.</summary>
public partial class ModeMgr
{
    const string SeenKey = "UnLockMode", SeenMeleeKey = "MeleeEndTime";

    /// <summary>There is a new mode that the player hasn't seen yet.</summary>
    public bool IsShowModeRed
    {
        get
        {
            foreach (var mode in ModeTypes)
                if (IsShowModeRedByType(mode))
                    return true;
            return false;
        }
    }

    public bool IsShowModeRedByType(PVPMODE mode) => mode switch
    {
        PVPMODE.Mirevo or PVPMODE.MirevoRank or PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => CheckModeRedIsShow(mode),
        PVPMODE.Melee => CheckIsFirstClickMelee(),
        _ => false,
    };

    public void SetRedByType(PVPMODE mode)
    {
        if (mode is PVPMODE.Mirevo or PVPMODE.MirevoRank or PVPMODE.NewPlayer or PVPMODE.TeamBattle or PVPMODE.TeamBattleRank)
            SetModeRedNotShow(mode);
        else if (mode == PVPMODE.Melee)
            SetOpenMeleeTime();
    }

    public bool CheckModeRedIsShow(PVPMODE mode) =>
        CheckModeIsOpen(mode) && CheckModeLvUnlock(mode) && AccountProfile.GetProfileInt(SeenKey + (int)mode, 0) == 0;

    /// <summary>Every week's melee is new.</summary>
    public bool CheckIsFirstClickMelee() =>
        CheckModeIsOpen(PVPMODE.Melee) && CheckModeLvUnlock(PVPMODE.Melee)
        && AccountProfile.GetProfileLong(SeenMeleeKey, 0) != SelfPlayerInfo.MeleeEndWeekDay;

    public void SetModeRedNotShow(PVPMODE mode) => AccountProfile.SetProfileInt(SeenKey + (int)mode, 1);

    public void SetOpenMeleeTime() => AccountProfile.SetProfileLong(SeenMeleeKey, SelfPlayerInfo.MeleeEndWeekDay);
}
