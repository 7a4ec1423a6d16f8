/*
 * Listens for clicks on its node while enabled and turns them into a pick-up of the item whose
 * handle RefreshData stored last. OnClick checks whether the player may act now, and PickUp then
 * raises a local event before it sends the request.
 */
namespace Mirevo.Client.Battle;

/// <summary>An item on the ground, as pointers find it. One click picks it up.</summary>
public class EquipmentCollider : Component
{
    InputCallback _inputCallback;
    UITextValueElement? _name;

    /// <summary>0 for none.</summary>
    public uint Handler { get; private set; }

    /// <param name="configIndex">Row of the item.</param>
    public void RefreshData(uint handler, int configIndex)
    {
        // The handle changes even if the row is out of range; in that case only the name keeps its
        // former text.
        Handler = handler;
        if (EquipmentConfigManager.instance is { } items && configIndex >= 0 && configIndex < items.Count)
            _name?.SetValue(Localization.GetText(items.modelConfigArray[configIndex].Equipment_Name));
    }

    /// <summary>The screen shows it at once, and the match follows.</summary>
    public static void PickUp(ChessPlayerBridge player, uint handle)
    {
        var picked = new PlayerDataUpdateEvent
        {
            DataType = PlayerDataUpdateEvent.Type.EquipPick, PlayerPresenter = player.playerCPPCore, Handle = handle,
        };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref picked);
        BattleLogicHelper.LockController.req_PickItem(handle);
    }

    protected override void HookWake()
    {
        _inputCallback = new InputCallback { ClickCallBack = OnClick };
        _name = Get<UITextValueElement>();
    }

    protected override void HookEnable() => InputListenerManager.RegisterInputEvent(Node, _inputCallback, PriorityType.SceneTop);

    protected override void HookDisable() => InputListenerManager.UnInputRegister(Node);

    void OnClick()
    {
        // The zoom is asked only if the presenter exists, because && binds tighter than ||.
        // Without a presenter the click goes on to the last check.
        if (Handler == 0 || BattleLogicHelper.LockPlayer is not { IsCanPresenter: true } player
            || UIBattleMirevoPresenter.HasInstance && UIBattleMirevoPresenter.Instance.IsZoomIn
            || !UIBattleHelper.CheckMayAct())
            return;
        PickUp(player, Handler);
    }
}
