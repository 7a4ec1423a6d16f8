namespace Mirevo.Client.Battle;

/// <summary>What a match is, and how far its fights are.</summary>
public struct BattleContextData
{
    public const int BATTLE_GRID_WIDTH_COUNT = 8, BATTLE_GRID_HEIGHT_COUNT = 8, BATTLE_SELF_CAMP_GRID_COUNT = 4, MAX_SLOT_COUNT = 8;

    /// <summary>Seconds of a step of a fight.</summary>
    public const float LOGIC_ELAPSE = .0332f;

    /// <summary>Cells per second of a walking piece.</summary>
    public const float MOVE_SPEED = 7.81f;

    /// <summary>Fights are being shown.</summary>
    public bool isInBattle;

    /// <summary>The fights aren't those of the match, and have a time of their own.</summary>
    public bool isApart;

    /// <summary>The fights of this round have been asked for.</summary>
    public bool generateVideoState;

    /// <summary>All fights are to be played to their end at once.</summary>
    public bool isForceBattleEnd;

    public BattleCreateInfo CreateInfo;
    public BattleEventQueue batteEventQueue;

    /// <summary>Those who play, by their numbers.</summary>
    public List<Battle2PlayerData> battlePlayerList;
}
