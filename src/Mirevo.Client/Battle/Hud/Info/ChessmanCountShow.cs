namespace Mirevo.Client.Battle;

/// <summary>In matches for beans: pieces and level, written on the table while the player builds.</summary>
[ResourceConfig("Common/Templates/ChessmanCount", true)]
public class ChessmanCountShow : TemplateInstance<ChessmanCountShow>, IHud,
    IEventHandler<PhaseChangeEvent>, IEventHandler<PlayerSwitchEvent>, IEventHandler<PlayerDataUpdateEvent>
{
    const string Fewer = "#cbc9c9", Enough = "#57dd1d", More = "#e22f2f";

    public SdfText3D Count;

    bool _isBuilding;

    public override void OnTemplateWake()
    {
        var events = BattleEventFilterMgr.Instance;
        AtEnd(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        AtEnd(events.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtEnd(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        _isBuilding = eventData.Phase == ERoundPhase.RP_BUILD_FORMATION;
        if (_isBuilding)
            FreshChessmanCount();
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock)
            FreshChessmanCount();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.DataType is PlayerDataUpdateEvent.Type.Level or PlayerDataUpdateEvent.Type.BattleCardChange)
            FreshChessmanCount();
    }

    public void FreshChessmanCount()
    {
        if (BattleLogicHelper.LockPlayer is not { } player)
            return;
        var (pieces, level) = (player.GetBattleCardCount(false), player.playerCPPCore.current_level);
        Count.Content = $"<color={(pieces < level ? Fewer : pieces == level ? Enough : More)}>{pieces}</color>/{level}";
    }

    public void RefreshDirection(Node cameraTrans) => Count.Node.LocalRotation = cameraTrans.LocalRotation;

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable() => HudManager.Remove(this);

    /// <summary>Nobody counts pieces while a panel lies over the table.</summary>
    protected override void HookUpdate() =>
        Count.Enabled = _isBuilding && UIHeroSelectPanel.Instance is not { IsOpen: true }
        && UIRoundSelectEquipPanel.Instance is not { IsOpen: true };
}
