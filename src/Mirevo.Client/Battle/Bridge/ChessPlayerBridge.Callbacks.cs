namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    /// <summary>What happens to players. The first argument is always the player's <see cref="PlayerPresentation"/>.</summary>
    static readonly PlayerPresentationSlots _callbacks = new()
    {
        onCreate = player => OnCreate(player),
        onLevelUp = player => Raise(player, PlayerDataUpdateEvent.Type.Level),
        onHpModify = player => Raise(player, PlayerDataUpdateEvent.Type.Hp),
        onOnlineModify = player => OnOnlineModify(player),
        onGoldUpdate = player => Raise(player, PlayerDataUpdateEvent.Type.Gold),
        onExpUpdate = player => Raise(player, PlayerDataUpdateEvent.Type.Exp),
        onShopUpdated = player => Raise(player, PlayerDataUpdateEvent.Type.Shop),
        onShopAutoRefresh = player => Raise(player, PlayerDataUpdateEvent.Type.ShopAutoFresh),
        onShopManulRefresh = player => Raise(player, PlayerDataUpdateEvent.Type.ShopFresh),
        onPlayerDead = player => BridgeOf(player)?.OnPlayerDead(),
        onNewbattleResult = (player, round) => BridgeOf(player)?.OnNewbattleResult(round),
        onCreateItem = (player, handle, id) => BridgeOf(player)?.OnCreateItem(handle, id),
        onLostItem = (player, handle) => BridgeOf(player)?.OnLostItem(handle),
        onNewItemDrop = (player, handle) => BridgeOf(player)?.OnNewItemDrop(handle),
        onNewItemPick = (player, handle) => BridgeOf(player)?.OnNewItemPick(handle),
        onItemDropFromOtherPlayers = (player, handle, giver) => BridgeOf(player)?.OnItemGiven(handle, giver),
        onNpickNRefreshed = (player, _) => OnNpickNRefreshed(player),
        onRankUpdated = player => Raise(player, PlayerDataUpdateEvent.Type.Rank),
        onBagEquipChange = player => Raise(player, PlayerDataUpdateEvent.Type.EquipChange),
        onNewUpgrade = (player, node) => OnNewUpgrade(player, new UpgradeNode(node, false)),
        onSurrenderInfoChanged = player => OnSurrenderInfoChanged(player),
        onTeamSurrenderInfoChanged = player => Raise(player, PlayerDataUpdateEvent.Type.TeamGiveup),
        onBuyChess = (player, handle) => Raise(player, PlayerDataUpdateEvent.Type.Buy, handle),
        onTeamateRequestChess = (player, handle) => Raise(player, PlayerDataUpdateEvent.Type.AskCard, handle),
        onNewBattleReport = (player, _) => OnNewBattleReport(player),
        onShareSlotChanged = (player, slot) => OnShareSlotChanged(player, slot),
        onAutoUpGradeStatusChanged = player => Raise(player, PlayerDataUpdateEvent.Type.AutoAssembleChess, pointer: player),
        onAutoFormationStatusChanged = player => Raise(player, PlayerDataUpdateEvent.Type.AutoSendChessToBattle, pointer: player),
        onAutoTrusteeshipStatusChanged = player => Raise(player, PlayerDataUpdateEvent.Type.Trust, pointer: player),
        onComsumedItem = (player, item) => OnComsumedItem(player, item),
        onFishingNewChess = (player, index) => BridgeOf(player)?.OnFishingNewChess((int)index),
        onSuspendCDUpdate = player => OnSuspendCDUpdate(player),
        onInterruptContinueWinningChanged = (player, index) => Raise(player, PlayerDataUpdateEvent.Type.CutWin, cutWinIndx: index),
    };

    static void Connect(nint player) => _callbacks.Connect(player);

    static ChessPlayerBridge? BridgeOf(nint player) => BattleLogicHelper.GetPlayer(player);

    static void Raise(
        nint player, PlayerDataUpdateEvent.Type type, uint handle = 0, nint pointer = 0, object? exData = null, uint cutWinIndx = 0)
    {
        var change = new PlayerDataUpdateEvent
        {
            DataType = type,
            PlayerPresenter = new PlayerPresentation(player, false),
            Handle = handle,
            Pointer = pointer,
            ExData = exData,
            CutWinIndx = cutWinIndx,
        };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
    }

    static void OnCreate(nint player)
    {
        if (BridgeOf(player) is not { } bridge)
        {
            LogHandler.Instance.AddException("无效创建:" + new PlayerPresentation(player, false).index);
            return;
        }
        bridge.ID = (uint)bridge.playerCPPCore.index;
        bridge.IsInitOver = true;
        var context = BattleWorld.instance!.cppCoreDefine!;
        context.SetBattleTeam(bridge);
        context.OnOneChessPlayerInitOver();
        DebugLogger.LogError($"__OnCreate {bridge.ID} frame {Time.Frame}");
        BattleWorld.instance.chessVisibleSystem.checkedPlayers.Add((int)bridge.ID);
        Raise(player, PlayerDataUpdateEvent.Type.Shop);
    }

    static void OnOnlineModify(nint player)
    {
        if (BridgeOf(player) is { } bridge && !bridge.playerCPPCore.online_status)
            bridge.CacheData.LastOfflineTime = (float)Time.Now;
        Raise(player, PlayerDataUpdateEvent.Type.Online);
    }

    static void OnNpickNRefreshed(nint player)
    {
        if (!BattleLogicHelper.CreateInfo!.IsGuide)
            Raise(player, PlayerDataUpdateEvent.Type.EquipSelectFresh);
    }

    /// <summary>More than eight pieces are told as eight.</summary>
    static void OnNewUpgrade(nint player, UpgradeNode node)
    {
        var pieces = node.consums;
        var change = new UpgradeDataEvent
        {
            playerPointer = player,
            targetHandle = node.upgrade_target.handle,
            count = Math.Min(pieces.Count, UpgradeDataEvent.MaxConsum),
        };
        for (var i = 0; i < change.count; i++)
            change.consum[i] = pieces[i].handle;
        BattleLogicHelper.EventQueue.DispatchUpgradeEvent(ref change);
    }

    static void OnSuspendCDUpdate(nint player)
    {
        if (UIBattleMenu.HasInstance && BridgeOf(player) is { } bridge && bridge == BattleLogicHelper.HostPlayer)
            UIBattleMenu.Instance.SuspendLeftTimeUpdate(bridge.playerCPPCore.current_suspend_remain_CD);
    }

    static void OnSurrenderInfoChanged(nint player)
    {
        if (BridgeOf(player) is { IsSurrender: true } bridge)
        {
            bridge.CacheData.LastGiveUpRound = BattleLogicHelper.Context.currentRound;
            if (bridge.Teammate is { } teammate)
                teammate.CacheData.LastGiveUpRound = bridge.CacheData.LastGiveUpRound;
        }
        Raise(player, PlayerDataUpdateEvent.Type.Giveup);
    }

    static void OnNewBattleReport(nint player)
    {
        var result = new BattleResultEvent { Round = BattleLogicHelper.Context.currentRound,
            PlayerPresenter = new PlayerPresentation(player, false) };
        BattleLogicHelper.EventQueue.DispatchBattleResultEvent(ref result);
    }

    static void OnComsumedItem(nint player, uint item)
    {
        var change = new PlayerUseConsumablesEvent { PlayerPointer = player, EquipId = item };
        BattleLogicHelper.EventQueue.DispatchConsumablesEvent(ref change);
    }

    void OnPlayerDead()
    {
        IdentityEffects.Clear();
        IsFighting = false;
        HideSharedPieces();
        Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.Death, exData: ID);
        if (this == BattleLogicHelper.HostPlayer && UIBattle.HasInstance
            && BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_GAME_OVER
            && BattleLogicHelper.PlayerList.Where(static player => !player.playerCPPCore.is_dead)
                .DistinctBy(static player => player.CampId).Skip(1).Any()) // else the match is about to end, and says so
            UIBattlePlayerFinish.ShowSelfFinish((uint)playerCPPCore.rank);
    }

    void OnNewbattleResult(int round)
    {
        var results = playerCPPCore.battle_results;
        if (round > 0 && round <= results.Count)
            battleAreaLogic.SetServerBattleResult(results[round - 1].result_hash);
    }
}
