namespace Mirevo.Client.Battle;

/// <summary>
/// Shows what floats above the pieces of the player being watched. Events only ask for a new look; it comes late in the frame.
/// </summary>
public class UIChessmanInfoShowPresenter : ComponentSingleton<UIChessmanInfoShowPresenter>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<PlayerDataUpdateEvent>
{
    public readonly UIChessmanMountElementPresenter ChessmanMount = new();

    /// <summary>The tutorial may show or hide the synergies of all pieces.</summary>
    [NotAuthored] public ETotemState TotemShowState;

    bool _isFresh;

    public enum ETotemState { None, ForceShow, ForceHide }

    public override void Initialize()
    {
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.All));
        When(GlobalUpdator.Instance.LateFrameCallback2, LateFrame);
    }

    public override void Uninitialize()
    {
        ChessmanMount.Uninitialize();
    }

    /// <summary>Null if nothing floats above the piece.</summary>
    public UIChessmanMountElement? GetMountView(UIChessData piece) => ChessmanMount.Find(piece);

    public void SetBattleSelectChessmanActive(bool active, UIChessData piece) => ChessmanMount.SetSelectViewActive(active, piece);

    public void SetChessmanInfoActive(bool active) => ChessmanMount.SetActiveView(UIChessmanMountElement.ShowInfoType.All, active);

    public void FreshChessmanMountView() => _isFresh = true;

    /// <summary>Another board is shown.</summary>
    public void FreshLockPlayer()
    {
        ChessmanMount.ChessmanMounts.Clear();
        FreshChessmanMountView();
    }

    /// <summary>Shows one piece at once.</summary>
    public UIChessmanMountElement FreshChessmanMountElement(UIChessData piece)
    {
        var data = new RoleMountData();
        if (piece.isInBoard)
            data.FreshData(piece);
        else
            data.FreshData(UIChessmanPresenterPanel.Instance.HandCards[piece.PosX]);
        return ChessmanMount.Show(data);
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock)
            FreshLockPlayer();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (BattleLogicHelper.LockPlayer is not { } player)
            return;
        var who = eventData.PlayerPresenter.index;
        _isFresh |= who == player.ID
            && eventData.DataType is PlayerDataUpdateEvent.Type.BattleCardChange or PlayerDataUpdateEvent.Type.HandCardChange
                or PlayerDataUpdateEvent.Type.ShareCardChange
            || who == player.Teammate?.ID && eventData.DataType == PlayerDataUpdateEvent.Type.ShareCardChange;
    }

    void LateFrame()
    {
        if (BattleLogicHelper.LockPlayer is null)
            return;
        if (_isFresh)
            ChessmanMount.FreshMountInfo();
        else
            ChessmanMount.FreshMountErrorInfo();
        _isFresh = false;
        ChessmanMount.Run();
    }
}
