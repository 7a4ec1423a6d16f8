namespace Mirevo.Client.Battle;

/// <summary>An item to show, and where it is. The default value is an empty place.</summary>
public struct EquipSource
{
    /// <summary>Row id.</summary>
    public uint Id;

    /// <summary>For what can be made of a gift: the gift's number, from 1.</summary>
    public int dragHandlerKey;

    /// <summary>The same, from 0.</summary>
    public int selectPlaneIndex;

    /// <summary>Where its recipes open, from the middle of the screen.</summary>
    public Vector2 extComposeTreeOffset;

    /// <summary>Who wears it.</summary>
    public Entity ChessEntity;

    /// <summary>Can be used up, or works by itself.</summary>
    public bool isConsumable;

    /// <summary>Worn for one fight only.</summary>
    public bool isTemp;

    public EquipmentRes Res;
    public State CurState;

    public EquipSource(uint id, State state = State.None, Entity chessEntity = default)
    {
        (Id, CurState, ChessEntity) = (id, state, chessEntity);
        if (id == 0)
            return;
        Res = new(id);
        isConsumable = EquipRows.CheckIsConsumable(id);
    }

    public EquipSource(Equip data, State state, Entity chessEntity = default)
        : this(data is { swigCPtr: not 0, id: not 0 } ? data.id : 0,
            data is { swigCPtr: not 0, id: not 0 } ? state : State.None, chessEntity)
    {
        if (Id != 0)
            Handler = data.equip_handle;
    }

    public enum State { None, InWarehouse, InChessman, InComposeTree, InRoundChoose, InRecommend }

    /// <summary>Names the item in the battle core; 0 if only its kind is meant.</summary>
    public uint Handler { get; }

    /// <summary>The item in the battle core; an empty handle if the player has it no more.</summary>
    public readonly Equip Data => Handler == 0 ? default : EquipHelper.Find(Handler, new UIChessData(ChessEntity));

    public readonly uint IconId => EquipmentRes.IdNew2Old(Id);

    public readonly bool IsValid => Id != 0;
}
