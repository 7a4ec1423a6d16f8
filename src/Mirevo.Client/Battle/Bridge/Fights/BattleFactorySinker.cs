namespace Mirevo.Client.Battle;

/// <summary>Makes fighters, buffs and what skills send out when the fight on a player's board asks for them, and lets them go.</summary>
public sealed class BattleFactorySinker : IDisposable
{
    /// <summary>By the objects in the battle core.</summary>
    static readonly Dictionary<nint, BattleFactorySinker> _cache = [];

    static readonly IBattleFactorySlots _callbacks = new()
    {
        createCharacter = (factory, id) => _cache[factory].CreateCharacter(),
        createSkillObject = (factory, id) => BattleSkillObjectBridge.Create(id, _cache[factory].Player),
        createBuff = (factory, id) => BattleBuffBridge.Create(id, _cache[factory].Player),
        removeCharacter = (factory, fighter) => _cache[factory].RemoveCharacter(fighter),
        removeSkillObject = (_, shot) => BattleSkillObjectBridge.Free(shot),
        removeBuff = (_, buff) => BattleBuffBridge.Free(buff),
    };

    IBattleFactory _cppCore = new(0);

    public BattleFactorySinker(ChessPlayerBridge player)
    {
        playerBridge = player;
        _callbacks.Connect(_cppCore.swigCPtr);
        _cache.Add(_cppCore.swigCPtr, this);
    }

    public ChessPlayerBridge playerBridge { get; }

    public IBattleFactory cppCore => _cppCore;

    int Player => playerBridge.playerCPPCore.index;

    public void Dispose()
    {
        _cache.Remove(_cppCore.swigCPtr);
        _cppCore.Dispose();
    }

    nint CreateCharacter()
    {
        playerBridge.totalCharacters.Add(BattleCharacterBridge.Create(Player, out var fighter));
        Raise(fighter, PlayerDataUpdateEvent.OperateType.Add);
        return fighter;
    }

    void RemoveCharacter(nint fighter)
    {
        Raise(fighter, PlayerDataUpdateEvent.OperateType.Remove);
        BattleCharacterBridge.Free(fighter);
    }

    void Raise(nint fighter, PlayerDataUpdateEvent.OperateType operateTp)
    {
        var change = new PlayerDataUpdateEvent
        {
            DataType = PlayerDataUpdateEvent.Type.BattleState_Battle,
            OperateTp = operateTp,
            PlayerPresenter = playerBridge.playerCPPCore,
            Pointer = fighter,
        };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
    }
}
