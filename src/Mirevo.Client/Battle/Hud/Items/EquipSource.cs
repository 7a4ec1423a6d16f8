namespace Mirevo.Client.Battle;

/// <summary>An item to show, and where it is. The default value is an empty place.</summary>
public struct EquipSource
{
    const uint OldIds = 6000;

    /// <summary>Row id.</summary>
    public uint Id;

    /// <summary>For gifts: their number, from 1.</summary>
    public int dragHandlerKey;

    public int selectPlaneIndex;
    public Vector2 extComposeTreeOffset;

    /// <summary>Who wears it.</summary>
    public Entity ChessEntity;

    /// <summary>Can be used up, or works by itself.</summary>
    public bool isConsumable;

    /// <summary>Worn for one fight only.</summary>
    public bool isTemp;

    /// <summary>The item in the battle core. An empty handle if only its kind is meant.</summary>
    public Equip Data;

    public EquipmentRes Res;
    public State CurState;

    public EquipSource(uint id, State state = State.None, Entity chessEntity = default)
    {
        (Id, CurState, ChessEntity) = (id, state, chessEntity);
        if (id == 0)
            return;
        Res = new(id);
        isConsumable = EquipHelper.CheckIsConsumable(id);
    }

    public EquipSource(Equip data, State state, Entity chessEntity = default)
        : this(data is { swigCPtr: not 0, id: not 0 } ? data.id : 0, data is { swigCPtr: not 0, id: not 0 } ? state : State.None, chessEntity)
    {
        if (Id != 0)
            Data = data;
    }

    public enum State { None, InWarehouse, InChessman, InComposeTree, InRoundChoose, InRecommend }

    public readonly uint IconId => Id - OldIds;

    /// <summary>0 if only its kind is meant.</summary>
    public readonly uint Handler => Data.swigCPtr == 0 ? 0 : Data.equip_handle;

    public readonly bool IsValid => Id != 0;
}
