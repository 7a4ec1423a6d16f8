using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

/// <summary>A card to display, or a piece of a match.</summary>
public class ChessCardData : BattleEntityData
{
    const uint NoCamp = 9;

    readonly int _posX, _posY;

    public ChessCardData(ChessCardRes? res) => Res = res;

    /// <param name="id">0 for none.</param>
    public ChessCardData(uint id, uint ownerId, ChessmanCardState state, int x, int y)
    {
        Res = id == 0 ? new() : BattleChessCardResManager.Instance.GetResById(id);
        if (id != 0)
            (OwnerId, State, _posX, _posY) = (ownerId, state, x, y);
    }

    public ChessCardData(ChessCharacter data, uint ownerId, ChessmanCardState state, int x, int y)
    {
        if (!BattleLogicHelper.CheckVail(data))
        {
            Res = new();
            return;
        }
        FreshCharaData(data);
        Res = BattleChessCardResManager.Instance.GetResById(data.id);
        (OwnerId, State, _posX, _posY) = (ownerId, state, x, y);
    }

    public ChessCardData(ChessInfo data, uint ownerId, ChessmanCardState state)
    {
        if (data.swigCPtr == 0)
            return;
        CharacterInfo = data;
        FreshCharaData(data.character);
        Res = BattleChessCardResManager.Instance.GetResById(CharacterData.id);
        (OwnerId, State) = (ownerId, state);
    }

    /// <summary>The piece in the battle core. An empty handle outside matches.</summary>
    public ChessCharacter CharacterData { get; private set; }

    /// <summary>Its place in the battle core, if the card was made from that.</summary>
    public ChessInfo CharacterInfo { get; }

    public ChessCardRes? Res { get; }

    /// <summary>Number of the player.</summary>
    public uint OwnerId { get; }

    public ChessmanCardState State { get; }

    public ChessmanCardTag Tag { get; }

    /// <summary>What the piece wears in a match.</summary>
    public List<Equip> EquipmentList { get; } = [];

    /// <summary>Its items as row ids. Outside matches they can be set, as old ids; then 0 is an empty slot.</summary>
    public List<uint> EquipIdList { get; } = [];

    public int PosX =>
        CharacterInfo.swigCPtr == 0 ? _posX : CharacterInfo.position == EChessPosition.ECP_Board ? CharacterInfo.x : CharacterInfo.bagidx;

    public int PosY => CharacterInfo.swigCPtr == 0 ? _posY : CharacterInfo.y;

    public uint CampId => BattleLogicHelper.GetPlayer(OwnerId)?.CampId ?? NoCamp;

    public void FreshCharaData(ChessCharacter data)
    {
        if (!BattleLogicHelper.CheckVail(data))
            LogHandler.Instance.AddException("传入空指针数据");
        CharacterData = data;
        FreshEquipData();
    }

    public void FreshEquipData()
    {
        if (!BattleLogicHelper.CheckVail(CharacterData))
            return;
        EquipmentList.Clear();
        EquipHelper.ToEquips(CharacterData.equips, EquipmentList);
        EquipIdList.Clear();
        EquipIdList.AddRange(EquipmentList.Select(item => item.id));
    }
}
