namespace Mirevo.Client.Battle;

/// <summary>Something of a player has changed. What else the event tells depends on its kind.</summary>
public partial struct PlayerDataUpdateEvent
{
    public Type DataType;
    public OperateType OperateTp;
    public PlayerPresentation PlayerPresenter;

    /// <summary>A piece or an item.</summary>
    public uint Handle;

    /// <summary>A piece, a fighter or a player. Only valid while the event is being raised; the filters deliver it later.</summary>
    public nint Pointer;

    /// <summary>The card of a piece, or the number of a player who is out.</summary>
    public object? ExData;

    public uint CutWinIndx;
}
