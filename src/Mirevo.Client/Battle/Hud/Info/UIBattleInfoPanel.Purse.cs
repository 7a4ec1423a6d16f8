namespace Mirevo.Client.Battle;

/// <summary>Gold, and how many pieces are on the board.</summary>
public partial class UIBattleInfoPanel
{
    /// <summary>Fewer pieces than the level allows, as many, or more.</summary>
    static readonly Color[] _countColors = [Palette.Of("paper"), Palette.Of("leaf"), Palette.Of("coral")];

    public Text Text_Money, Text_ChessmanCount;

    /// <summary>Answers when gold is spent.</summary>
    [Optional] public Animator? FX_Money;

    /// <summary>What is explained as long as it is held, and where.</summary>
    public Node Button_Gold, Button_Level, GoldTipPoint, LevelTipPoint;

    /// <summary>Pieces on the board, and how many there may be. What it says is only true between fights.</summary>
    public Node ChessmanCountPoint;

    /// <summary>In the order of <see cref="_countColors"/>.</summary>
    public UIImageSwitch ImageSwitch_ChessmanCountTip;

    int _currentGold = -1, _lastMoney;

    /// <summary>Where the gold of this round comes from.</summary>
    public int BaseGoldValue { get; private set; }
    public int InterestGoldValue { get; private set; }
    public int winGoldValue { get; private set; }
    public int WinsGoldValue { get; private set; }
    public int LosesGoldValue { get; private set; }

    UIChessmanGoldProbabilityTip GoldTipWindow => field ??= MakeTip("GoldTip", GoldTipPoint);
    UIChessmanGoldProbabilityTip ProbabilityTipWindow => field ??= MakeTip("LevelTip", LevelTipPoint);

    /// <summary>The number of pieces is to be counted again.</summary>
    public bool IsChessCountChange { get; private set; } = true;

    void RegisterTips()
    {
        Hold(Button_Gold, () => GoldTipWindow.Node, PriorityType.UI, fill: () => GoldTipWindow.FreshGold());
        foreach (var level in (ReadOnlySpan<Node>)[Button_Level, Trans_SpModeExpPoint])
            Hold(level, () => ProbabilityTipWindow.Node, PriorityType.UI, fill: () => ProbabilityTipWindow.FreshProbability());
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

    static UIChessmanGoldProbabilityTip MakeTip(string template, Node place) =>
        SceneObjectPoolMgr.Alloc("UI/Templates/Battle/Common/" + template, place)!.Get<UIChessmanGoldProbabilityTip>()!;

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
}
