/*
 * Takes the client's part in a fight replay with next to no work. The factory's slots create and
 * delete the objects the replay asks for, and the handlers for characters and shots do nothing but
 * count. A caller passes Factory to the replay, as BindingBenchmarks does.
 */
using Mirevo.Client.NativeBinding;

namespace Mirevo.Benchmarks.Battle;

/// <summary>Gives a fight replay its objects and listens to what it says most.</summary>
sealed class ReplayAudience
{
    readonly BattleCharacterSlots _characters;
    readonly BattleSkillObjectSlots _shots;
    /// <summary>
    /// Has no handlers, so what buffs report is not counted.
    /// </summary>
    readonly BattleBuffSlots _buffs = new();
    readonly IBattleFactorySlots _slots;

    public ReplayAudience()
    {
        _characters = new() { OnMoveTo = (_, _, _) => Heard++, OnCharacterHMPUpdate = (_, _, _) => Heard++ };
        _shots = new() { OnMove = (_, _, _) => Heard++ };
        _slots = new()
        {
            createCharacter = (_, _) =>
            {
                var item = new BattleCharacter(0).swigCPtr;
                // Connected before the handle is returned, so that even the first move is heard.
                // One set of slots serves all characters.
                _characters.Connect(item);
                return item;
            },
            createSkillObject = (_, _) =>
            {
                var item = new BattleSkillObject(0).swigCPtr;
                _shots.Connect(item);
                return item;
            },
            createBuff = (_, _) =>
            {
                var item = new BattleBuff(0).swigCPtr;
                _buffs.Connect(item);
                return item;
            },
            removeCharacter = (_, item) => MVBattleExporterNative.delete_BattleCharacter(item),
            removeSkillObject = (_, item) => MVBattleExporterNative.delete_BattleSkillObject(item),
            removeBuff = (_, item) => MVBattleExporterNative.delete_BattleBuff(item),
        };
        // Factory already exists here, as property initializers run before the constructor's body.
        _slots.Connect(Factory.swigCPtr);
    }

    public IBattleFactory Factory { get; } = new(0);

    /// <summary>
    /// One total for moves, character updates and shots, which adds up over all replays.
    /// </summary>
    public long Heard { get; private set; }
}
