namespace Mirevo.Client.Battle;

/// <summary>What the screen explains as long as one holds it.</summary>
sealed class HeldTips(UIBattleInfoPanel hud)
{
    UIChessmanGoldProbabilityTip Gold => field ??= Make("GoldTip", hud.GoldTipPoint);

    UIChessmanGoldProbabilityTip Odds => field ??= Make("LevelTip", hud.LevelTipPoint);

    public void Register()
    {
        Hold(hud.Button_Gold, () => Gold.Node, PriorityType.UI, fill: () => Gold.FreshGold());
        foreach (var level in (ReadOnlySpan<Node>)[hud.Button_Level, hud.Trans_SpModeExpPoint])
            Hold(level, () => Odds.Node, PriorityType.UI, fill: () => Odds.FreshProbability());
        Hold(hud.Button_MeleeRuleAction.Node, () => hud.MeleeRuleWindow.Node, PriorityType.UI);
        Hold(hud.ChessmanCountPoint, () => hud.ChessCountTipWindow, PriorityType.SceneTrigger, "Sound/UI/tipsopen", "Sound/UI/tipsclose");
    }

    static UIChessmanGoldProbabilityTip Make(string template, Node place) =>
        SceneObjectPoolMgr.Alloc("UI/Templates/Battle/Common/" + template, place)!.Get<UIChessmanGoldProbabilityTip>()!;

    /// <param name="window">Asked for it when it is needed: some are made only then.</param>
    /// <param name="fill">Writes what it tells of the player being watched.</param>
    static void Hold(Node button, Func<Node> window, PriorityType priority, string? opening = null,
        string? closing = null, Action? fill = null)
    {
        InputListenerManager.RegisterInputEvent(button, new InputCallback
        {
            PressCallBack = () => Show(true, opening),
            CancelCallBack = _ => Show(false, closing),
        }, priority);

        void Show(bool isShown, string? sound)
        {
            if (isShown && BattleLogicHelper.LockPlayer is null)
                return;
            if (isShown)
                fill?.Invoke();
            window().SetActive(isShown);
            if (sound is not null)
                AudioManager.PlayEffect(sound);
        }
    }
}
