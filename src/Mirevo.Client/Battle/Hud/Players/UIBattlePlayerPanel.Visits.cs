/*
 * Switches the view to another player's board and handles presses on the rows and copies. A click
 * on a row or on a bar's icon goes to Visit, which either moves the camera to a teammate or calls
 * OnEnterPlayerArea. LeaveEmptyBoard takes the same way without a click when the formation phase
 * begins. BattleLogicHelper.LockPlayer holds the player whose board is shown.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerPanel
{
    /// <summary>Set by the tutorial.</summary>
    [NotAuthored] public bool IsForbiddenSwitchArea;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    /// <summary>Shows a player's board.</summary>
    public virtual void OnEnterPlayerArea(ChessPlayerBridge player)
    {
        if (BattleLogicHelper.CreateInfo is { PvpMode: PVPMODE.NewPlayerGuide })
            return;
        if (player.playerCPPCore.is_dead)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.NotNow);
            return;
        }
        // Compared before LockPlayer is set below, because what belongs to the old board is closed
        // only on a real change.
        if (player != BattleLogicHelper.LockPlayer)
        {
            (UIBattleMirevoPresenter.Instance as UITeamMirevomanPresenter)?.StopCamera();
            UIRoundSelectEquipPanel.Instance?.Interrupt();
            UISwitchViewControl.Instance.CloseAllActiveView();
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(false, default);
            UIBattleMirevoPresenter.Instance.SetCurSelectChessman(default);
            UIBattleEffectRoot.Instance.ClearEffect();
            SetDesWindowActive(false);
        }
        BattleLogicHelper.LockPlayer = player;
        if (BattleLogicHelper.CreateInfo is { IsWatch: true })
            SelfPlayerInfo.WatchUserId = player.Data.UserId; // a lost connection leads back to this board
    }

    /// <summary>Whoever is out has nothing more to show: the best of the others does.</summary>
    public void LeaveEmptyBoard()
    {
        // The lowest rank among the living is the best. If nobody is alive, MinBy gives null and
        // the view stays.
        if (BattleLogicHelper.LockPlayer is { playerCPPCore.is_dead: true }
            && BattleLogicHelper.PlayerList.Where(static player => !player.playerCPPCore.is_dead)
                .MinBy(static player => player.playerCPPCore.rank) is { } best)
            OnEnterPlayerArea(best);
    }

    void RegisterRows()
    {
        // Registered once for the component type, so the callbacks look up the pressed row
        // themselves.
        AtDestroy(InputListenerManager.RegisterInputEvent(typeof(UIBattlePlayerElement), new InputCallback
        {
            PressCallBack = () =>
            {
                if (!IsForbiddenSwitchArea)
                    Pressed<UIBattlePlayerElement>()?.ClickScale_Self.OnPointerDown();
            },
            CancelCallBack = static _ => Pressed<UIBattlePlayerElement>()?.ClickScale_Self.OnPointerExit(),
            ClickCallBack = () =>
            {
                if (!IsForbiddenSwitchArea)
                    Visit(Pressed<UIBattlePlayerElement>()?.Player);
            },
        }, PriorityType.UI));
        AtDestroy(InputListenerManager.RegisterInputEvent(typeof(UIBattlePlayerMirrory), new InputCallback
        {
            PressCallBack = static () => Pressed<UIBattlePlayerMirrory>()?.ClickScale_Self.OnPointerDown(),
            CancelCallBack = static _ => Pressed<UIBattlePlayerMirrory>()?.ClickScale_Self.OnPointerExit(),
            ClickCallBack = static () => UIBattleHelper.ShowErrorPopTips(BattleError.NotNow),
        }, PriorityType.UI));

        static T? Pressed<T>() where T : Component => Pointer.CurSelectObject?.Get<T>();
    }

    void Visit(ChessPlayerBridge? player)
    {
        // A click on the board already shown does nothing, not even a sound.
        if (player is null || player == BattleLogicHelper.LockPlayer)
            return;
        AudioManager.PlayEffect("Sound/UI:popupclose");
        // The camera way doesn't pass through OnEnterPlayerArea, so none of its checks or closing
        // of views happen here.
        if (player == BattleLogicHelper.LockPlayer?.Teammate && UIBattleMirevoPresenter.Instance is UITeamMirevomanPresenter hand)
            hand.SwitchAreaByCamera(player);
        else
            OnEnterPlayerArea(player);
    }
}
