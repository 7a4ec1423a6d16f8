using System.Runtime.CompilerServices;

namespace Mirevo.Client.Battle;

/// <summary>How the local user sees a match.</summary>
public struct BattleClientData
{
    public const float GRIVITY_A_SPEED = -40;
    public const float EFFECT_RADIUS = .5f;

    public bool isOnlineMode;

    /// <summary>Number of the player whose board is being watched; -1 once the match is being cleared up.</summary>
    public int currentLockPlayer;

    /// <summary>The view follows the own avatar to other boards.</summary>
    public bool isChangeScene;

    /// <summary>Number of the local player; -1 for others.</summary>
    public int selfPlayer;

    /// <summary>Where each player's board is in the scene.</summary>
    public Dictionary<int, Vector3> sceneOffsetMap;

    /// <summary>Whose boards are shown from the other side, because their players are visiting.</summary>
    public Dictionary<int, bool> playerInvertMap;

    /// <summary>Size of a piece with one, two and three stars.</summary>
    public StarScales starScale;

    public void CreateOffsetMap()
    {
        sceneOffsetMap = [];
        playerInvertMap = [];
        (starScale[0], starScale[1], starScale[2]) = (1, 1.13f, 1.277f);
    }

    public readonly Vector3 OffsetOf(int player) => sceneOffsetMap.GetValueOrDefault(player);

    public readonly bool IsInverted(int player) => playerInvertMap.GetValueOrDefault(player);

    [InlineArray(3)]
    public struct StarScales
    {
        float _first;
    }
}
