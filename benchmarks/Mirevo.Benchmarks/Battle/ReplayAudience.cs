using Mirevo.Client.NativeBinding;

namespace Mirevo.Benchmarks.Battle;

/// <summary>Gives a fight replay its objects and listens to what it says most.</summary>
sealed class ReplayAudience
{
    readonly BattleCharacterSlots characters;
    readonly BattleSkillObjectSlots shots;
    readonly BattleBuffSlots buffs = new();
    readonly IBattleFactorySlots slots;

    public ReplayAudience()
    {
        characters = new() { OnMoveTo = (_, _, _) => Heard++, OnCharacterHMPUpdate = (_, _, _) => Heard++ };
        shots = new() { OnMove = (_, _, _) => Heard++ };
        slots = new()
        {
            createCharacter = (_, _) => Connect(new BattleCharacter(0).swigCPtr, characters.Connect),
            createSkillObject = (_, _) => Connect(new BattleSkillObject(0).swigCPtr, shots.Connect),
            createBuff = (_, _) => Connect(new BattleBuff(0).swigCPtr, buffs.Connect),
            removeCharacter = (_, item) => MVBattleExporterNative.delete_BattleCharacter(item),
            removeSkillObject = (_, item) => MVBattleExporterNative.delete_BattleSkillObject(item),
            removeBuff = (_, item) => MVBattleExporterNative.delete_BattleBuff(item),
        };
        slots.Connect(Factory.swigCPtr);
    }

    public IBattleFactory Factory { get; } = new(0);

    public long Heard { get; private set; }

    static nint Connect(nint item, Action<nint> connect)
    {
        connect(item);
        return item;
    }
}
