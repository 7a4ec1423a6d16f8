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
            createCharacter = (_, _) =>
            {
                var item = new BattleCharacter(0).swigCPtr;
                characters.Connect(item);
                return item;
            },
            createSkillObject = (_, _) =>
            {
                var item = new BattleSkillObject(0).swigCPtr;
                shots.Connect(item);
                return item;
            },
            createBuff = (_, _) =>
            {
                var item = new BattleBuff(0).swigCPtr;
                buffs.Connect(item);
                return item;
            },
            removeCharacter = (_, item) => MVBattleExporterNative.delete_BattleCharacter(item),
            removeSkillObject = (_, item) => MVBattleExporterNative.delete_BattleSkillObject(item),
            removeBuff = (_, item) => MVBattleExporterNative.delete_BattleBuff(item),
        };
        slots.Connect(Factory.swigCPtr);
    }

    public IBattleFactory Factory { get; } = new(0);

    public long Heard { get; private set; }
}
