using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The client core's free functions: making and removing a core, and questions about the rules.</summary>
static unsafe class MVClientExporterModule
{
    const int Version = 1;

    public static int ClientVertion() => Version;

    public static NativeIClientCallback* createClientCallback(int gameIdx, NativeDataCallback* _data_callback)
    {
        var core = (NativeIClientCallback*)NativeTypes.IClientCallback.New();
        core->target = new(new ClientCore(_data_callback));
        return core;
    }

    public static void removClientCallback(NativeIClientCallback* callback)
    {
        if (callback == null) return;
        callback->target.Release();
        NativeTypes.IClientCallback.Delete(callback);
    }

    /// <summary>What stands behind a game presentation that the client makes.</summary>
    public static MatchPresentation GamePresentation(NativeGamePresentation* shown) => new(shown);

    public static NativeFormationResult* compute_formation_default(int ResourceHandle, NativeList<NativeChessCharacter>* characters) =>
        compute_formation(ResourceHandle, characters, null, null, null);

    public static NativeFormationResult* compute_formation(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        NativeMap<int, NativeCs_Attributes_msg>* attrib, NativeList<int>* buffNeedCnt, NativeMap<int, NativeList<int>>* uselessRace, bool consider_wushi = false) =>
        throw new NotImplementedException();

    public static NativeDamageResult* compute_damage(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int playerCurrentHp, bool force_damage = false, int damage = 0) => throw new NotImplementedException();

    public static NativeEquipQueryResult* queryEquipConsturctInfo(int ResourceHandle, NativeList<NativeEquip>* equips) => throw new NotImplementedException();

    public static NativeList<int>* unConstructEquips(int ResourceHandle, NativeList<int>* equips) => throw new NotImplementedException();

    public static NativeChessAttributeWithEquip* computeChessAttributeWithEquip(int ResourceHandle, int chess_id, NativeList<int>* equips_id) =>
        throw new NotImplementedException();

    public static NativeList<NativeCharacterGroup>* CheckUpgrade(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int modifier, NativeMap<int, NativeCs_Attributes_msg>* attrib, int base_upgrade_num = 3) => throw new NotImplementedException();

    public static NativeList<NativeCharacterGroup>* CheckUpgrade_all(int ResourceHandle, NativeList<NativeChessCharacter>* characters,
        int modifier, NativeMap<int, NativeCs_Attributes_msg>* attrib, int base_upgrade_num = 3) => throw new NotImplementedException();
}
