namespace Mirevo.Client.Config;

/// <summary>Game modes that can be hidden, with their usual numbers.</summary>
public enum BlockPVPMODE
{
    MIREVO = 0,
    MIREVO_RANK = 1,
    CUSTOM = 2,
    NEW_PLAYER = 3,
    MELEE = 4,
    TEAM_BATTLE = 5,
    TEAM_BATTLE_RANK = 6,
    COMBAT_TRAINING = 7,
    NEW_PLAYER_GUIDE = 8,
    MODE_MAX_NUM = 10,
}
