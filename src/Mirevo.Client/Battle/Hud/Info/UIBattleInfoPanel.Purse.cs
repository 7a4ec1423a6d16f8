namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    const string ExpPace = "UIBattleInfoReadBookCD";

    /// <summary>Fewer pieces than the level allows, as many, or more.</summary>
    static readonly Color[] _countColors = [Palette.Of("paper"), Palette.Of("leaf"), Palette.Of("coral")];

    public Text Text_Money, Text_Exp, Text_BtnPlayerLevel, Text_ChessmanCount, Text_ReadBook, Text_ReadCost, Text_AddExp;

    /// <summary>Answers when gold is spent.</summary>
    [Optional] public Animator? FX_Money;
    public UIImageProgressTween ImageProgress_Exp;

    /// <summary>Level and experience beside the button that buys it, or without one.</summary>
    public Node LevelPoint, Trans_SpModeExpPoint;
    public Text Text_SpPlayerLevel, Text_SpExp;
    public UIImageProgressTween ImageProgress_SpExp;

    /// <summary>Shown while the purse or the level is held.</summary>
    public UIChessmanGoldProbabilityTip GoldTipWindow, ProbabilityTipWindow;
    public Node Button_Gold, Button_Level;

    /// <summary>Pieces on the board, and how many there may be. What it says is only true between fights.</summary>
    public Node ChessmanCountPoint;

    /// <summary>In the order of <see cref="_countColors"/>.</summary>
    public UIImageSwitch ImageSwitch_ChessmanCountTip;
    public UIGuideTipConfig GuideButton_ReadChessBook;
    public UIButtonCD ButtonCD_ReadBook;

    int _currentGold = -1, _lastMoney;

    /// <summary>Called with the player whose experience is shown.</summary>
    public readonly Signal<ChessPlayerBridge> ReadBookCallback = new();

    /// <summary>Where the gold of this round comes from.</summary>
    public int BaseGoldValue { get; private set; }
    public int InterestGoldValue { get; private set; }
    public int winGoldValue { get; private set; }
    public int WinsGoldValue { get; private set; }
    public int LosesGoldValue { get; private set; }

    /// <summary>The number of pieces is to be counted again.</summary>
    public bool IsChessCountChange { get; private set; } = true;

    /// <summary>In combat trainings everybody rises alike.</summary>
    static bool MayBuyExp => BattleLogicHelper.CreateInfo is { IsCloseReadBookButton: false };

    void RegisterTips()
    {
        Hold(Button_Gold, GoldTipWindow, GoldTipWindow.FreshGold);
        Hold(Button_Level, ProbabilityTipWindow, ProbabilityTipWindow.FreshProbability);
        Hold(Trans_SpModeExpPoint, ProbabilityTipWindow, ProbabilityTipWindow.FreshProbability);
    }

    static void Hold(Node button, UIChessmanGoldProbabilityTip tip, Action fill)
    {
        tip.Node.SetActive(false);
        InputListenerManager.RegisterInputEvent(button, new InputCallback
        {
            PressCallBack = () =>
            {
                if (Player is null)
                    return;
                fill();
                tip.Node.SetActive(true);
            },
            CancelCallBack = _ => tip.Node.SetActive(false),
        }, PriorityType.UI);
    }

    public void OnChessCountChange() => IsChessCountChange = true;

    public void FreshMoneyData()
    {
        var player = Player!.playerCPPCore;
        if (player.current_gold == _currentGold)
            return;
        _currentGold = player.current_gold;
        Text_Money.Content = Utility.ToCachedString(_currentGold);
        (BaseGoldValue, InterestGoldValue, winGoldValue) = (RoundGold(player), player.current_intrest, player.round_win_gold);
        (WinsGoldValue, LosesGoldValue) = (player.current_winning_gold, player.current_lost_gold);
    }

    static int RoundGold(PlayerPresentation player) =>
        !FobblesHelper.FobblesModeEnable ? player.round_base_gold
        : FobblesHelper.EarningsSpecialRound.TryGetValue((uint)BattleLogicHelper.Context.currentRound, out var gold) ? (int)gold
        : FobblesHelper.EarningsNormalRound;

    void OnMoneyChange(int value)
    {
        if (value < _lastMoney)
            FX_Money.DoPlay("spend");
        _lastMoney = value;
    }

    void OnBattleChessmanChange() => IsChessCountChange = IsChessmanInfoChange = true;

    public void OnHostPlayerLevelChange(int level) => AudioManager.PlayEffect("Sound/UI/levelup");

    void OnLevelChange(int level)
    {
        OnHostPlayerLevelChange(level);
        FreshLevelData();
        OnChessCountChange();
        OnExpChange(Player!.playerCPPCore.current_exp);
    }

    void FreshLevelData() =>
        Text_BtnPlayerLevel.Content = Text_SpPlayerLevel.Content = Utility.ToCachedString(Player!.playerCPPCore.current_level);

    /// <param name="isPlaying">Who is out can't buy experience any more.</param>
    void ShowExp(bool isPlaying)
    {
        GuideButton_ReadChessBook.Node.SetActive(isPlaying && MayBuyExp);
        Trans_SpModeExpPoint.SetActive(isPlaying && !MayBuyExp);
        LevelPoint.SetActive(!Trans_SpModeExpPoint.ActiveSelf);
    }

    /// <summary>On the highest level the bar is full.</summary>
    void OnExpChange(int value)
    {
        var steps = BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp;
        var level = Player!.playerCPPCore.current_level;
        if (!steps.TryGetValue(Utility.ToCachedString(level), out var needed))
            value = needed = steps.GetValueOrDefault(Utility.ToCachedString(level - 1));
        Text_Exp.Content = Text_SpExp.Content = $"{value}/{needed}";
        var share = needed == 0 ? 0 : (float)value / needed;
        ImageProgress_Exp.FreshValue(share);
        ImageProgress_SpExp.FreshValue(share);
        ReadBookCallback.Invoke(Player);
    }

    void FreshChessCount()
    {
        IsChessCountChange = false;
        UIBattleMirevoPresenter.Instance.ShowOverLimitChess();
        if (BattleLogicHelper.Context.currentPhase is not (ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_WAITING_OTHER_PLAYER
            or ERoundPhase.RP_PREPARE_BATTLE))
            return;
        var (pieces, most) = (Player!.GetBattleCardCount(false), Player.playerCPPCore.current_level);
        var look = Math.Sign(pieces - most) + 1;
        ImageSwitch_ChessmanCountTip.SetImage(look);
        Text_ChessmanCount.Content = $"{pieces}/{most}";
        Text_ChessmanCount.Color = _countColors[look];
    }

    void OnClickReadBookButton()
    {
        if (Player is not { } player)
            return;
        if (!UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/battlebtn");
        var game = BattleLogicHelper.GameData;
        var reason = player.playerCPPCore.current_level >= game.max_leavl ? BattleError.HighestLevel
            : player.playerCPPCore.current_gold < game.buy_exp_cost ? BattleError.NoGold
            : null;
        if (reason is not null)
        {
            UIBattleHelper.ShowErrorPopTips(reason);
            return;
        }
        GuideButton_ReadChessBook.GuideData.ConfirmCallback = BuyExp;
        UISecondaryPopupView.OpenView(GuideButton_ReadChessBook.GuideData,
            () => Localization.GetText("UIBattle_Guide_03", [game.buy_exp_cost, game.buy_exp_get_exp]));
    }

    void BuyExp()
    {
        if (!Util.OperateCD.IsOperate(ExpPace, ButtonCD_ReadBook.IntervalTime * 1000))
            return;
        ButtonCD_ReadBook.Enter();
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_BuyExp();
    }
}
