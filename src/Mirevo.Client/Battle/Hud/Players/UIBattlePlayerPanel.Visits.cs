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
    }

    void RegisterRows()
    {
        InputListenerManager.RegisterInputEvent(typeof(UIBattlePlayerElement), new InputCallback
        {
            PressCallBack = () => Press(.95f),
            CancelCallBack = _ => Press(1),
            ClickCallBack = () =>
            {
                if (!IsForbiddenSwitchArea)
                    Visit(Pointer.CurSelectObject?.Get<UIBattlePlayerElement>()?.Player);
            },
        }, PriorityType.UI);
        InputListenerManager.RegisterInputEvent(typeof(UIBattlePlayerMirrory), new InputCallback
        {
            PressCallBack = () => Press(.95f),
            CancelCallBack = _ => Press(1),
            ClickCallBack = static () => UIBattleHelper.ShowErrorPopTips(BattleError.NotNow),
        }, PriorityType.UI);
    }

    static void UnregisterRows()
    {
        InputListenerManager.UnInputRegister(typeof(UIBattlePlayerElement));
        InputListenerManager.UnInputRegister(typeof(UIBattlePlayerMirrory));
    }

    void Press(float scale)
    {
        if (!IsForbiddenSwitchArea && Pointer.CurSelectObject is { } row)
            Tween.Scale(row, new Vector3(scale), .08f);
    }

    void Visit(ChessPlayerBridge? player)
    {
        if (player is null || player == BattleLogicHelper.LockPlayer)
            return;
        AudioManager.PlayEffect("Sound/UI:popupclose");
        if (player == BattleLogicHelper.LockPlayer?.Teammate && UIBattleMirevoPresenter.Instance is UITeamMirevomanPresenter hand)
            hand.SwitchAreaByCamera(player);
        else
            OnEnterPlayerArea(player);
    }
}
