namespace Mirevo.Client.Battle;

/// <summary>
/// A player of the match. Windows read the player's things here; <see cref="playerCPPCore"/> has everything that the battle core knows of
/// them, and always the latest.
/// </summary>
public sealed partial class ChessPlayerBridge
{
    PlayerPresentation _playerCPPCore = new(0);

    ChessPlayerBridge()
    {
        Connect(_playerCPPCore.swigCPtr);
        battleAreaLogic = new CPPBridgeAreaLogic(this);
    }

    /// <summary>The player in the battle core.</summary>
    public PlayerPresentation playerCPPCore => _playerCPPCore;

    /// <summary>The player's board.</summary>
    public CPPBridgeAreaLogic battleAreaLogic { get; }

    /// <summary>Those who fight on the player's board.</summary>
    public List<Entity> totalCharacters { get; } = [];

    /// <summary>Items on the ground by their handles.</summary>
    public Dictionary<uint, Entity> currentItemHandleMap { get; } = [];

    /// <summary>The battle core has told everything about the player.</summary>
    public bool IsInitOver { get; private set; }

    /// <summary>Number in the match.</summary>
    public uint ID { get; private set; }

    public BattleTeam? Team { get; set; }

    /// <summary>The player's fight of this round is still going on.</summary>
    public bool IsFighting { get; private set; }

    public bool IsLoaded { get; set; }

    /// <summary>The player has left before the end.</summary>
    public bool IsEscape { get; set; }

    public bool CanGiveChessman { get; set; }

    /// <summary>What windows keep of the player.</summary>
    public PlayerCacheData CacheData { get; } = new();

    public static ChessPlayerBridge Create() => new();

    public static void Free(ChessPlayerBridge bridge) => bridge.Dispose();

    /// <summary>Called once all players are there.</summary>
    public void Install()
    {
        battleAreaLogic.Install();
        _isNeedFreshIdentity = true;
        ShowWhatLiesThere();
    }

    /// <summary>The board ends first: what it lets go still names the player.</summary>
    public void Dispose()
    {
        battleAreaLogic.Dispose();
        if (World.Default is { } world)
            foreach (var item in currentItemHandleMap.Values)
                world.Entities.Destroy(item);
        currentItemHandleMap.Clear();
        totalCharacters.Clear();
        _playerCPPCore.Dispose();
    }
}
