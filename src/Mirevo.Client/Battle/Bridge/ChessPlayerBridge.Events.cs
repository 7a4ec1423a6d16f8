namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge : IEventHandler<PhaseChangeEvent>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<BattleResultEvent>, IEventHandler<PlayerDataUpdateEvent>, IEventHandler<CharacterAttributeEvent>
{
    /// <summary>Its pieces change the synergies when they enter a fight.</summary>
    const int FightClass = 342009;

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        battleAreaLogic.OnAreaStateChange(eventData.Phase);
        if (playerCPPCore.is_dead)
            return;
        if (eventData.Phase == ERoundPhase.RP_PREPARE_BATTLE
            || eventData.Phase == ERoundPhase.RP_BATTLE && !IsFighting) // the tutorial skips the announcement
            IsFighting = true;
        if (eventData.Phase == ERoundPhase.RP_BATTLE) // whoever comes back into it hasn't heard of the beginning
            IsFighting = playerCPPCore.battle_results.Count < BattleLogicHelper.Context.currentRound;
        else if (eventData.Phase == ERoundPhase.RP_BUILD_FORMATION)
        {
            IsFighting = false;
            _isNeedFreshIdentity |= _isNeedFreshIdentityInFormation;
            _isNeedFreshIdentityInFormation = false;
        }
    }

    public void OnProcess(ref PlayerSwitchEvent eventData) { }

    public void OnProcess(ref BattleResultEvent eventData)
    {
        if (eventData.PlayerPresenter.swigCPtr == playerCPPCore.swigCPtr)
            IsFighting = false;
    }

    /// <summary>Tells windows of changed pieces, under names that don't ask where the piece was.</summary>
    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.PlayerPresenter.swigCPtr != playerCPPCore.swigCPtr)
            return;
        var hasPointer = eventData.Pointer != 0;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.Formation_Hand:
                Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.HandCardChange);
                _isNeedFreshIdentity = true;
                break;
            case PlayerDataUpdateEvent.Type.Formation_Share when hasPointer:
                Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.ShareCardChange);
                break;
            case PlayerDataUpdateEvent.Type.Formation_Battle when hasPointer:
                Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.BattleCardChange);
                _isNeedFreshIdentity = true;
                break;
            case PlayerDataUpdateEvent.Type.BattleState_Battle when hasPointer:
                if (eventData.OperateTp == PlayerDataUpdateEvent.OperateType.Add)
                    _isNeedFreshIdentity |= IsOfFightClass(eventData.Pointer);
                Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.BattleCardChange);
                break;
        }
    }

    public void OnProcess(ref CharacterAttributeEvent eventData) { }

    /// <param name="fighter">A <see cref="BattleCharacter"/>, whose id may not be set yet.</param>
    static bool IsOfFightClass(nint fighter) =>
        new BattleCharacter(fighter, false).id is > 0 and var id && BattleRows.GetCharaData((uint)id).proskill_id == FightClass;
}
